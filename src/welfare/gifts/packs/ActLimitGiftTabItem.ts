/*
 * Draws one tab in the strip of packs and slides it when its pack has moved up. The window builds
 * the data; `dataChanged` deals with the slide and then redraws the whole tab. Time and red dot
 * have methods of their own because they also change without new data: the pack model refreshes
 * both, the red point model just the dot.
 */
import { type Parts, Tween } from '../../../engine';
import { DateUtils } from '../../../framework/util/DateUtils';
import { TimeDownController } from '../../../framework/util/TimeDownController';
import { Span } from '../../../framework/util/timeStyles';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { RedPointModel } from '../../../role/RedPointModel';
import { full, onPicture } from '../../../ui/kit/look';
import { ActLimitGiftsViewSkinState, type GiftRow } from './ActLimitGiftsHelp';
import { ActLimitGiftsModel } from './ActLimitGiftsModel';

export interface GiftTab {
  cnf: GiftRow;
  isSelect: boolean;
  /** It slides to its new place, to the right or to the left. */
  playTween?: boolean;
  /**
   * True starts the tab one width to the left of its place, false one width to the right.
   */
  isMoveRight?: boolean;
}

const SLIDE = 100;

const skin = {
  self: { is: 'Self', width: 158, height: 124 },
  grpContent: {
    is: 'Group', ...full, parts: {
      imgBg: { is: 'Picture', ...full },
      imgTitle: { is: 'Picture', midX: 0, top: 26 },
      labTitle: { is: 'Label', ...onPicture.note, visible: false },
      grpLv: {
        is: 'Group', right: 8, top: 6, width: 40, height: 26, parts: {
          imgLv: { is: 'Picture', ...full, source: 'kit/badge-blue' }, labLv: { is: 'Label', ...onPicture.note, size: 18, edge: 2, midX: 0, midY: 0 },
        },
      },
      labTime: { is: 'Label', ...onPicture.note, size: 20, midX: 0, bottom: 10 },
      imgSelect: { is: 'Picture', left: -4, right: -4, top: -4, bottom: -4, source: 'kit/chosen', touchable: false },
      imgRed: { is: 'RedDot', right: -2, top: -2 },
    },
  },
} satisfies Parts;

/** The tab of a pack that is there for a while. */
export class ActLimitGiftTabItem extends BaseItemRender<GiftTab, typeof skin> {
  static override skin: object = skin;
  /**
   * Needs a part of the skin, so the base constructor must have built `ui` before this field is
   * set.
   */
  private readonly countdown = new TimeDownController(this.ui.labTime);

  protected override addEvents(): void {
    const red = RedPointModel.ins();
    this.refreshOn(this.updateRP, red.postServerRPUpdate, red.postNewFuncRPUpdate);
    this.observe(ActLimitGiftsModel.ins().postUpdateInfo, () => {
      this.updateTime();
      this.updateRP();
    });
  }

  protected override dataChanged(): void {
    const { playTween, isMoveRight } = this.data, { grpContent } = this.ui;
    // New data may arrive during a slide. Without the stop and the reset, the old movement would
    // go on under the new pack or leave the tab beside its place.
    Tween.stop(grpContent);
    grpContent.offsetX = 0;
    if (!playTween) return this.updateView();
    // The wish is used up on the data object itself, so another redraw with the same object does
    // not slide again.
    this.data.playTween = false;
    // With a width of 158 and `isMoveRight` false, the content starts at 158 and runs left to 0.
    Tween.of(grpContent).set({ offsetX: isMoveRight ? -this.width : this.width }).to({ offsetX: 0 }, SLIDE);
    this.updateView();
  }

  private updateView() {
    const { labTitle, imgBg, imgTitle, imgSelect, grpLv, labLv } = this.ui;
    // A pack without `TabBg` gets background 1; of a longer list just the first entry counts.
    const { cnf: { Id, Name, TabBg = [1], TabTitle, ViewSkinParams }, isSelect } = this.data;
    imgSelect.visible = isSelect;
    labTitle.text = `${Id}${Name}`;
    imgBg.source = `img_xianshilibao_fenye${TabBg[0]}_png`;
    imgTitle.source = TabTitle ? `${TabTitle}_png` : null;
    grpLv.visible = ViewSkinParams?.state === ActLimitGiftsViewSkinState.Number;
    labLv.text = `${ViewSkinParams?.param ?? ''}`;
    this.updateRP();
    this.updateTime();
  }

  private updateTime() {
    const { labTime } = this.ui, left = ActLimitGiftsModel.ins().getEndTimeCdMs(this.data.cnf.Id);
    labTime.visible = left > 0;
    // The countdown may still be running for the pack shown before, and would go on writing into
    // the hidden label.
    if (left <= 0) return this.countdown.stop();
    // Milliseconds are rounded to whole seconds before formatting, so 59600 is told as 60 seconds.
    // The label hides itself at the end.
    this.countdown.start(
      left, (label, ms) => (label.text = DateUtils.getFormatBySecond(Math.round(ms / 1000), Span.PADDED_UNITS)),
      (label) => (label.visible = false),
    );
  }

  private updateRP() {
    const { FuncNo } = this.data.cnf;
    // A pack without a `FuncNo` has nothing to ask for and never shows the dot.
    this.ui.imgRed.visible = !!FuncNo && RedPointModel.ins().getNewFuncRP([FuncNo], true);
  }
}
