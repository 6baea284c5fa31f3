/*
 * Fixes the damage of a tick in init, so later changes of hit points or attack leave it alone.
 */
import { Attr } from '../attributes';
import { BaseInterHuam } from './BaseInterHuam';

const GIVER = 1;
const CURRENT_HP = 2;

/** Damage by hit points: [interval, whose, which, percent, cap in percent of the giver's attack]. */
export class InterHuamEx extends BaseInterHuam {
  override init(): boolean {
    const { row: { fx }, _originer: originer, _owner: owner } = this;
    if (fx.length !== 6) return false;
    const [, interval, whose, which, percent, cap] = fx as [number, number, number, number, number, number];
    const { info } = whose === GIVER ? originer : owner;
    const base = which === CURRENT_HP ? info._com._curHp : info.getAttribute_f(Attr.MaxHp);
    // A cap of 0 means none. With 3000 hit points, 10 percent and a cap of 20 percent of attack
    // 1000, min(300, 200) gives 200.
    const most = cap ? originer.info.getAttribute_f(Attr.Ack) * cap * 0.01 : Infinity;
    return this.setTick(interval, Math.min(base * percent * 0.01, most));
  }
}
