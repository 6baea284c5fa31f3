import { roundUp } from '../roundUp';
import { Formula } from '../skill/Formula';
import { BaseInterHuam } from './BaseInterHuam';

const PHYSIC = 1;

/** Damage as a skill of the giver would do it: [interval, percent, kind]. */
export class InterHuam extends BaseInterHuam {
  override init(): boolean {
    const { row: { fx }, _originer: { info: originer }, _owner: { info: owner } } = this;
    if (fx.length !== 4) return false;
    const [, interval, percent, kind] = fx as [number, number, number, number];
    const hurt = kind === PHYSIC
      ? Formula.calcPhysicDamage(originer, owner, percent)
      : Formula.calcMagicDamage(originer, owner, percent);
    return this.setTick(interval, roundUp(hurt));
  }
}
