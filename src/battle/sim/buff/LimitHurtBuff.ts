/*
 * Puts its limit in a list on the owner that such buffs share; the smallest counts, and an empty
 * list gives 0.
 */
import { Attr } from '../attributes';
import { HeldBuff } from './HeldBuff';
import { holdIn } from './holdIn';

const PERCENT = 1;

/** No hit takes more than this: [value, 1 for percent of the hit points]. */
export class LimitHurtBuff extends HeldBuff {
  private limit = 0;

  override init(): boolean {
    const { row: { fx: [, value = 0, mode] }, _owner: { info } } = this;
    // Must be set before super.init(), which hands it to holdIn through change(1).
    this.limit = mode === PERCENT ? Math.floor(info.getAttribute_f(Attr.MaxHp) * value * 0.01) : value;
    return super.init();
  }

  protected override change(by: 1 | -1): void {
    const { info } = this._owner, { _limitHurts: limits } = info;
    holdIn(limits, this.limit, by);
    info._limitHurt = limits.length ? Math.min(...limits) : 0;
  }
}
