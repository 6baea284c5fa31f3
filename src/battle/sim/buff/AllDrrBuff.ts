import { HeldBuff } from './HeldBuff';
import { holdIn } from './holdIn';

/** The multipliers of damage taken, by the first argument. */
const FIELDS = [undefined, '_buffPDrr', '_buffMDrr', '_buffAllDrr'] as const;

/** Takes a part off all damage of a kind: [physical, magic or all, ten-thousandths]. */
export class AllDrrBuff extends HeldBuff {
  protected override change(by: 1 | -1): void {
    const [, kind = 0, amount = 0] = this.row.fx, field = FIELDS[kind], { info } = this._owner;
    if (!field) return;
    // Worked out anew from what is held: nobody can divide by what takes all damage away.
    const factors = (info._drrFactors[kind] ??= []);
    holdIn(factors, Math.max(0, 1 - amount * 0.0001), by);
    info[field] = factors.reduce((product, factor) => product * factor, 1);
  }
}
