import { frames, stage, trouble, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { SECOND } from '../../framework/util/milliseconds';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { StageUtils } from '../../framework/view/StageUtils';
import { arrivalCount, curtains, isBattleComing } from './awaitBattle';
import { CurtainSkin } from './CurtainSkin';

const SHUT_MS = 180;
const LIFT_MS = 240;
/** Nobody waits longer behind it, in seconds. */
const MOST = 10;

/**
 * Covers the way from a tap to a battle, or to its outcome. It ends when the battle can be seen or does not come, when what
 * waited for its end has come, and after ten seconds in any case. Who taps has seen it long enough.
 */
export abstract class BattleCurtain extends BaseEuiView<typeof CurtainSkin> {
  static override skin: object = CurtainSkin;
  static override readonly openLevel = 3;
  static override readonly keepUnderVisible = true;
  private readonly waiting: (() => unknown)[] = [];
  /** It has been seen long enough: what waits for its end may come. */
  private isDue = false;
  private isLifting = false;
  private timers: number[] = [];
  private readonly arrivedBefore = arrivalCount();

  override initUI(): void {
    super.initUI();
    curtains.add(this);
    onSetback(this.giveUp, this);
    this.ui.labText.text = Lang.FIGHT_COMING;
    this.addTouchEvent(this, () => this.due());
  }

  /** Stays shut for so many seconds at least, and at most. */
  protected shut(least: number, most: number): void {
    const isFirst = !this.timers.length;
    this.stopTimers();
    this.isDue = this.isLifting = false;
    // While the curtain itself was loading, its battle has come.
    if (isFirst && arrivalCount() > this.arrivedBefore && !isBattleComing()) return this.lift();
    const latest = Math.min(most, MOST);
    this.timers = [
      frames.after(SECOND * Math.min(least, latest), () => this.due()), frames.after(SECOND * latest, () => this.lift()),
    ];
    this.move(true, SHUT_MS);
  }

  /** Calls once, when it ends. Over a battle that the call opens it stays until that can be seen. */
  setCallback(then: () => unknown): void {
    this.waiting.push(then);
    if (this.isDue) void this.callAll();
  }

  /** What it waits for may have been lost on the way: nobody is kept behind it for that. */
  private giveUp() {
    if (!isBattleComing()) this.lift();
  }

  private due() {
    this.isDue = true;
    if (this.waiting.length) void this.callAll();
  }

  private async callAll() {
    for (const then of this.waiting.splice(0)) {
      try {
        await then();
      } catch (error) {
        trouble.report(error);
      }
    }
    if (!isBattleComing()) this.lift();
  }

  /** Opens, and is gone. */
  lift(): void {
    if (this.isLifting) return;
    const isSeen = this.timers.length > 0;
    this.isLifting = this.isDue = true;
    this.stopTimers();
    if (this.waiting.length) void this.callAll();
    // The answer may come before the curtain.
    if (!isSeen) return this.closeSelf();
    this.move(false, LIFT_MS);
    this.timers = [frames.after(LIFT_MS, () => this.closeSelf())];
  }

  /** Its halves come together, or part. */
  protected move(isShut: boolean, ms: number): void {
    // Behind a notch it is seen too.
    const far = stage.height - StageUtils.uiRoot.height / 2;
    const { upper, lower, gpMark } = this.ui, away = isShut ? 0 : far, from = far - away;
    for (const part of [upper, lower, gpMark]) Tween.stop(part);
    Tween.of(upper).set({ offsetY: -from }).to({ offsetY: -away }, ms, 'sineInOut');
    Tween.of(lower).set({ offsetY: from }).to({ offsetY: away }, ms, 'sineInOut');
    Tween.of(gpMark).to({ alpha: isShut ? 1 : 0 }, ms / 2);
  }

  private stopTimers() {
    for (const timer of this.timers.splice(0)) frames.cancel(timer);
  }

  override close(): void {
    super.close();
    curtains.delete(this);
    this.stopTimers();
    for (const part of [this, this.ui.upper, this.ui.lower, this.ui.gpMark]) Tween.stop(part);
  }
}
