import { roundUp } from '../roundUp';
import { IntervalBuff } from './IntervalBuff';
import { takeRage } from './takeRage';

const PERCENT = 1;

/** Gives or takes rage at intervals: [interval, value, 1 for a percentage of the most]. */
export class InterRage extends IntervalBuff {
  override init(): boolean {
    const { fx } = this.row;
    if (fx.length !== 4) return false;
    const [, interval, value, mode] = fx as [number, number, number, number];
    return this.setTick(interval, mode === PERCENT ? roundUp(this._owner.info._com._maxRage * value * 0.01) : value);
  }

  override trigger(amount: number): void {
    if (amount < 0) takeRage(this._owner, -amount, this._owner);
    else this._owner.onRageChange(amount);
  }
}
