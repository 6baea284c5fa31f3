import { Attr } from '../attributes';
import { Fx } from './fxTypes';
import { roundUp } from '../roundUp';
import { IntervalBuff } from './IntervalBuff';

const LACKING = 1;
const GIVER = 1;

/** Heals at intervals by hit points: [interval, ten-thousandths, 1 of what is lacking, whose]. */
export class InterHP extends IntervalBuff {
  override init(): boolean {
    const [, interval = 0, share = 0, mode, whose] = this.row.fx, { _originer: originer, _owner: owner } = this;
    const { info } = whose === GIVER ? originer : owner;
    const base = mode === LACKING
      ? info.getAttribute_f(Attr.MaxHp) - info._com._curHp
      : info.getAttribute(Attr.MaxHp);
    const power = originer.info.getAttribute_use(Attr.HealEff) + owner.info.getAttribute_use(Attr.ReHealEff);
    return this.setTick(interval, this.healOf(base * share * 0.0001, power));
  }

  /** A heal with all that giver and owner add to it now. No factor is below 0: it never does damage. */
  protected healOf(base: number, power: number): number {
    const { _originer: originer, _owner: { info } } = this;
    const given = 1 + 0.01 * originer.info.getBuffData(Fx.HEAL), received = 1 + 0.01 * info.getBuffData(Fx.HEAL_TAKEN);
    const ofBuffs = Math.max(0, 1 + 0.01 * info.getBuff60Val(base, true));
    return roundUp(base * given * received * ofBuffs * Math.max(0, 1 + 0.0001 * power));
  }

  override trigger(amount: number): void {
    this._owner.onHeal(this._originer.info, amount);
  }
}
