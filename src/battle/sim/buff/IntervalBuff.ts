import { BaseBuff } from './BaseBuff';
import { isOver } from './isOver';

/** Acts at intervals. All of one id tick together, with the sum of their amounts. */
export abstract class IntervalBuff extends BaseBuff {
  private _triggerTime = 0;
  private value = 0;

  /** Fixes the interval and the amount of a tick. */
  protected setTick(interval: number, value: number): true {
    this._intervalTime = interval;
    this.value = value;
    return true;
  }

  override getValue(): number {
    return this.value;
  }

  override checkTrigger(ms: number): boolean {
    this._triggerTime += ms;
    if (!this._intervalTime || !isOver(this._triggerTime, this._intervalTime)) return false;
    this._triggerTime = 0;
    return true;
  }

  override setTriggerTime(): void {
    this._triggerTime = 0;
  }
}
