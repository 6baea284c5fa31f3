/*
 * Adds an amount to one of two rate fields of the owner and subtracts it on leaving. Any selector
 * but 1 means dodge, in the float and the field alike.
 */
import { Float } from '../BattlePort';
import { floatChange } from './floatChange';
import { HeldBuff } from './HeldBuff';

const HIT = 1;

/** Changes how often its owner hits or dodges: [which, ten-thousandths]. */
export class HitDodgeRateBuff extends HeldBuff {
  override init(): boolean {
    const [, which, amount = 0] = this.row.fx;
    floatChange(which === HIT ? Float.HIT : Float.DODGE, this._owner, amount);
    return super.init();
  }

  protected override change(by: 1 | -1): void {
    const { row: { fx: [, which, amount = 0] }, _owner: { info } } = this;
    info[which === HIT ? '_hitRate' : '_dodgeRate'] += by * amount;
  }
}
