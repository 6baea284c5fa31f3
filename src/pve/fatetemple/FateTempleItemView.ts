/*
 * Draws one temple's card in the temple list: picture, name, rewards, the time it stays open, and
 * a red point. `dataChanged` fills everything from the row's `Temple` and ends in `showRed`, which
 * red point updates and `FateTemple_OVER_INFO` also run on their own. `showRed` hands over to
 * `breathe` only when the state flips, and `breathes` remembers which state the tween is in.
 */
import { type Parts, Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';
import { onPaper, onPicture } from '../../ui/kit/look';
import { FateTempleCtrl } from './FateTempleCtrl';
import { FateTempleHelper } from './FateTempleHelper';
import { FateTempleModel, type Temple } from './FateTempleModel';

const OPEN = 0x1f9000;
const CLOSED = 0xd7424b;
const BREATH = 2000;

const inner = { left: 6, right: 6 } as const;

const skin = {
  self: { is: 'Self', width: 220, height: 236, childrenTouchable: false },
  img_select: { is: 'Picture', left: -7, right: -7, top: -7, bottom: -7, source: 'kit/card-frame', visible: false, in: { selected: { visible: true } } },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/paper' },
  imgIcon: { is: 'Picture', ...inner, top: 6, height: 174 },
  imgShade: { is: 'Plate', ...inner, top: 138, height: 42, colour: 0x120c1e, alpha: 0.55 },
  labName: { is: 'Label', ...onPicture.heading, size: 26, midX: 0, top: 14 },
  lblReward: { is: 'Label', ...onPicture.note, size: 20, midX: 0, top: 146 },
  imgMask: { is: 'Plate', ...inner, top: 6, height: 174, colour: 0x120c1e, alpha: 0.5 },
  lblTime: { is: 'Label', ...onPaper.strong, size: 20, midX: 0, bottom: 18 },
  imgRed: { is: 'RedDot', right: -2, top: -2 },
} satisfies Parts;

/** A temple: what it brings, and how long it is open. */
export class FateTempleItemView extends BaseItemRender<Temple, typeof skin> {
  static override skin: object = skin;
  private breathes = false;

  protected override addEvents(): void {
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate, ...FateTempleModel.ins().on('FateTemple_OVER_INFO'));
  }

  protected override leftStage(): void {
    super.leftStage();
    // Puts `breathes` back to false together with the tween, so that the next `showRed` with a red
    // point starts the fading anew.
    this.breathe(false);
  }

  protected override dataChanged(): void {
    const { imgIcon, labName, lblReward, lblTime, imgMask } = this.ui, { temple, open, end } = this.data;
    const { ButtonBg, RewardDes, OpenDesc } = Conf.FateTempleListCnf[temple]!;
    imgIcon.source = ButtonBg;
    labName.text = FateTempleHelper.getName(temple);
    lblReward.runs = TextFlow(RewardDes);
    lblTime.colour = open ? OPEN : CLOSED;
    imgMask.visible = !open;
    this.showRed();
    const done = () => FateTempleCtrl.ins().getOverInfo();
    // Only an open temple passes `done`, which asks for the temples again when its time is up; a
    // closed one passes 0 and asks for nothing.
    showTimeLeft(lblTime, open ? end : 0, { words: Lang.FATETEMPLE_OVER_CUTTIME, style: Span.TWO_UNITS, ...(open && { done }) });
    // Where the countdown leaves no text, the table's own words on the opening days stand in.
    if (!lblTime.text) lblTime.text = OpenDesc;
  }

  private showRed() {
    const { imgRed } = this.ui, { temple, open } = this.data;
    const waits = () => RedPointModel.ins().checkArrRP(FateTempleHelper.TempleRedNos);
    // A closed temple has no red point, whatever waits in it. `waits` is a function so that the
    // red points are looked up only if no box of the day has settled it.
    const isRed = !!open && (FateTempleModel.ins().getRedPointTodayBox(temple) || waits());
    imgRed.visible = isRed;
    if (isRed !== this.breathes) this.breathe(isRed);
  }

  private breathe(on: boolean) {
    const { imgRed } = this.ui;
    this.breathes = on;
    // The old tween must stop before alpha is set: it may have been halfway, and the point would
    // stay pale. One breath fades from 1 to 0.5 and back, `BREATH` each way.
    Tween.stop(imgRed);
    imgRed.alpha = 1;
    if (on) Tween.of(imgRed, { loop: true }).to({ alpha: 0.5 }, BREATH).to({ alpha: 1 }, BREATH);
  }
}
