import { FightConst } from '../FightConst';
import { BaseBuff } from './BaseBuff';
import { isOver } from './isOver';

/** Acts at intervals. All of one id tick together, with the sum of their amounts. */
export abstract class IntervalBuff extends BaseBuff {
  /** Steps since its last tick. */
  private _triggerSteps = 0;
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

  override checkTrigger(): boolean {
    const time = ++this._triggerSteps * FightConst.FRAME_INTERVAL;
    if (!this._intervalTime || !isOver(time, this._intervalTime)) return false;
    this._triggerSteps = 0;
    return true;
  }

  override setTriggerTime(): void {
    this._triggerSteps = 0;
  }
}
