/*
 * Draws a banner that leads to one event, or two side by side, each with its time left and red
 * dot. New data sets the pictures and starts a countdown that runs each second until all events of
 * the row are over or the row leaves the stage. Time, dot and tap each ask `MergeHelper` whether
 * the event still runs, so they agree with each other.
 */
import type { sent } from '../../../build/types/messages';
import type { Label, Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { DateUtils } from '../../framework/util/DateUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { DAY } from '../../framework/util/seconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { RedPointModel } from '../../role/RedPointModel';
import { onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { MergeHelper, MergeType } from './MergeHelper';

/**
 * The width of a banner where two share the row: 2 × 290 leaves a gap of 20 in 600.
 */
const HALF = 290;

const time = { is: 'Label', ...onPicture.body, size: 20, bottom: 16 } as const;

/**
 * The first dot sits at the right edge of its banner and juts out by 4: 306 from the right beside
 * a second banner, -4 when the banner fills the row.
 */
const skin = {
  self: { is: 'Self', width: 600, height: 230 },
  btnBanner0: { is: 'Picture', left: 0, top: 0, height: 230, width: 600, touchable: true, in: { type2: { width: HALF } } },
  btnBanner1: { is: 'Picture', right: 0, top: 0, height: 230, width: HALF, touchable: true, visible: false, in: { type2: { visible: true } } },
  labTime0: { ...time, left: 22 },
  labTime1: { ...time, left: 600 - HALF + 22, visible: false, in: { type2: { visible: true } } },
  imgRed0: { is: 'RedDot', right: 600 - HALF - 4, top: -4, in: { type1: { right: -4 } } },
  imgRed1: { is: 'RedDot', right: -4, top: -4 },
} satisfies Parts<'type1' | 'type2'>;

/** Leads to an event of merged servers, or to two. */
export class MergeItem extends BaseItemRender<sent.mergeactivity.Entry, typeof skin> {
  static override skin: object = skin;

  private get types(): readonly number[] {
    return this.data?.types ?? [];
  }

  protected override addEvents(): void {
    const { btnBanner0, btnBanner1 } = this.ui;
    // The type is read at the tap and not when the listener is added, so it fits the data that the
    // row has by then.
    [btnBanner0, btnBanner1].forEach((banner, i) => this.addTouchEvent(banner, () => this.go(this.types[i]!)));
    this.refreshOn(this.showReds, RedPointModel.ins().postServerRPUpdate);
    // Leaving the stage stopped the timer; a row that comes back with its data has to start it
    // again.
    if (this.data) this.countDown();
  }

  protected override leftStage(): void {
    super.leftStage();
    TimerMgr.ins().remove(this.tick, this);
  }

  protected override dataChanged(): void {
    const { btnBanner0, btnBanner1 } = this.ui;
    this.state = `type${this.data.skin as 1 | 2}`;
    [btnBanner0, btnBanner1].forEach((banner, i) => {
      // A row with a single event has no second type; the 0 then stands in for the key, and
      // without a table row the picture is emptied.
      const row = Conf.MergeEnterBannerCfg[this.types[i] ?? 0];
      banner.source = row ? PathUtil.mergeImg(row.Banner) : null;
    });
    this.countDown();
    this.showReds();
  }

  private countDown() {
    // Both `addEvents` and `dataChanged` come here, so the old timer goes first and there are
    // never two. The first `tick` runs at once, so the labels don't wait a second for their text.
    TimerMgr.ins().remove(this.tick, this);
    if (this.tick()) TimerMgr.ins().doTimer(1000, 0, this.tick, this);
  }

  /** Says how long each event still runs. Stops, and answers false, once all are over. */
  private tick(): boolean {
    const { labTime0, labTime1 } = this.ui, labels: Label[] = [labTime0, labTime1];
    // An event that is over has no info, so the search goes on with tab 0; if that finds nothing
    // either, the time left is 0.
    const lefts = this.types.map((type) => MergeHelper.getActTab(MergeHelper.getActInfo(type)?.tab_no ?? 0)?.lefttime ?? 0);
    lefts.forEach((left, i) => {
      // The goals change their wording for the last day, including the moment when exactly one
      // `DAY` is left.
      const words = this.types[i] === MergeType.GOALS && left <= DAY ? Lang.ACTIVE_LEFT_TIME3 : Lang.ACTIVE_LEFT_TIME2;
      const span = DateUtils.getFormatBySecond(left, Span.PADDED_UNITS);
      labels[i]!.runs = TextFlow(left > 0 ? StringUtils.format(words, span) : Lang.ACT_DABIAO_TIME_OVER);
    });
    const isRunning = lefts.some((left) => left > 0);
    if (!isRunning) TimerMgr.ins().remove(this.tick, this);
    return isRunning;
  }

  private showReds() {
    const { imgRed0, imgRed1 } = this.ui, { reds = [] } = this.data;
    [imgRed0, imgRed1].forEach((dot, i) => {
      // An event that is over shows no dot, even if its red points are still lit.
      dot.visible = !!MergeHelper.getActInfo(this.types[i] ?? 0) && RedPointModel.ins().checkArrRP(reds[i]?.nos);
    });
  }

  private go(type: number) {
    const row = Conf.MergeEnterBannerCfg[type];
    // The row can stay on screen after the event has ended, so the tap checks again and says so
    // instead of opening the window.
    if (!MergeHelper.getActInfo(type)) return Toast.popTip(Lang.ACT_DABIAO_TIME_OVER);
    // Nothing happens if the type has no table row or the view is already there.
    if (row && !Vmgr.getView(row.View as WindowName)) void Vmgr.openNamed(row.View, []);
  }
}
