/*
 * Shows a bubble whose words appear one letter after the other. News of the contest leads to
 * `test`, which shows the bubble and starts a timer if all conditions hold. Each tick calls
 * `type`, which counts on in `shown` and removes the timer at the end, while `hide` ends the
 * bubble for the day.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { TipsHelper } from '../../ui/dialog/TipsHelper';
import { onPaper } from '../../ui/kit/look';
import { OreModel } from './OreModel';

const CROSS = 2;
/** The number of the setting that keeps it away for the rest of the day. */
const SEEN = 2;
const LETTER = 50;

const skin = {
  self: { is: 'Self', width: 330, height: 112 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/chat-left' },
  labWords: { is: 'Label', ...onPaper.body, size: 22, left: 30, top: 20, maxWidth: 280, lineGap: 6 },
} satisfies Parts;

/** Calls to arms once a day, letter by letter, while the contest of several servers runs. */
export class OreBubbleCom extends BaseItemRender<unknown, typeof skin> {
  static override skin: object = skin;
  private shown = 0;

  protected override partsReady(): void {
    super.partsReady();
    this.visible = this.touchable = false;
  }

  protected override addEvents(): void {
    const model = OreModel.ins();
    this.observe(model.postOpenAct, this.test, true);
    this.observe(model.postUpdateEnter, this.hide);
  }

  private test() {
    const { oreActInfo, isShowBubble } = OreModel.ins();
    if (oreActInfo?.act_type !== CROSS || !oreActInfo.is_open || isShowBubble || TipsHelper.getDaySetting(SEEN)) return;
    this.visible = true;
    this.shown = 0;
    TimerMgr.ins().doTimer(LETTER, 0, this.type, this);
    // The first letter does not wait for the timer. Ten letters take this call and nine ticks; the
    // tenth tick finds `shown` at 10 and removes the timer.
    this.type();
  }

  private type() {
    const words = Lang.ORE_BUBBLE_TIPS;
    if (this.shown >= words.length) TimerMgr.ins().remove(this.type, this);
    else this.ui.labWords.text = words.slice(0, ++this.shown);
  }

  private hide() {
    this.visible = false;
    // Written on hiding and not on showing, so until then this setting does not keep the bubble
    // away.
    TipsHelper.setDaySetting(SEEN);
  }
}
