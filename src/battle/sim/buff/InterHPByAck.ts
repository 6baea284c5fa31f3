/*
 * Fixes the tick in init from the attack at that moment: 1000 at 50 percent gives a base of 500,
 * which healOf then scales.
 */
import { Attr } from '../attributes';
import { InterHP } from './InterHP';

/** Heals at intervals by the giver's attack: [interval, percent]. */
export class InterHPByAck extends InterHP {
  override init(): boolean {
    const { row: { fx }, _originer: { info: originer }, _owner: { info: owner } } = this;
    if (fx.length !== 3) return false;
    const power = originer.getAttribute_f(Attr.HealEff) + owner.getAttribute_f(Attr.ReHealEff);
    return this.setTick(fx[1]!, this.healOf(originer.getAttribute_f(Attr.Ack) * fx[2]! * 0.01, power));
  }
}
