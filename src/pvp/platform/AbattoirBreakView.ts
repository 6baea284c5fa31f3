/*
 * Announces the new battlefield and closes by itself after a countdown, or earlier by the button.
 * Both ways end in close, which stops the timer and then calls the callback given to open. The
 * remaining seconds and that callback are the state shared between opening, ticking and closing.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SECOND } from '../../framework/util/milliseconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPicture } from '../../ui/kit/look';
import { tierImage } from './tiers';

const COUNT = 5;

const skin = {
  backRect: { is: 'Veil' },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -70 },
  imgTier: { is: 'Picture', midX: 0, midY: -60, width: 260, height: 260 },
  labTier: { is: 'Label', ...onPicture.title, midX: 0, midY: 100 },
  btnSure: { is: 'GoldButton', midX: 0, midY: 200 },
  labTime: { is: 'Label', ...onPicture.note, midX: 0, midY: 262 },
} satisfies Parts;

/** The player has come up to another battlefield. */
export class AbattoirBreakView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private seconds = COUNT;
  private closed: (() => void) | undefined;

  override initUI(): void {
    super.initUI();
    this.ui.btnSure.label = Lang.ABATTOIR_TIP27;
    this.addTouchEvent(this.ui.btnSure, () => this.closeSelf());
  }

  /** `type`: the battlefield, counted from 0. `then` is called when it closes. */
  override open(type: number, then?: () => void): void {
    const { imgTier, labTier } = this.ui;
    super.open();
    this.closed = then;
    this.seconds = COUNT;
    // Battlefields count from 0 here but tierImage from 1, so battlefield 7 takes image 8.
    imgTier.source = tierImage(type + 1);
    labTier.text = Lang.ABATTOIR_TIP21[type] ?? '';
    this.showRewardTitle();
    // Removed before it is added, so that opening twice does not count down at double speed.
    TimerMgr.ins().remove(this.tick, this);
    TimerMgr.ins().doTimer(SECOND, 0, this.tick, this);
    this.showTime();
  }

  private tick() {
    this.seconds--;
    // Zero is still shown for a second: the label runs 5, 4, 3, 2, 1, 0 and the sixth tick closes.
    if (this.seconds < 0) this.closeSelf();
    else this.showTime();
  }

  private showTime() {
    this.ui.labTime.text = StringUtils.format(Lang.BASERESULTTIME, this.seconds);
  }

  override close(): void {
    // Kept aside and cleared before the call, so that a second close does not call it again. It
    // runs last, when the window and its timer are done with.
    const { closed } = this;
    super.close();
    TimerMgr.ins().remove(this.tick, this);
    this.closed = undefined;
    closed?.();
  }
}
