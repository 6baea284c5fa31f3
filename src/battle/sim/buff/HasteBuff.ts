/*
 * Adds a signed amount to Attr.Haste while the buff is held and subtracts it on leaving; fxType 7
 * turns the sign, so 20 there means -20.
 */
import { Attr } from '../attributes';
import { Float } from '../BattlePort';
import { floatChange } from './floatChange';
import { HeldBuff } from './HeldBuff';

const SlowBuff = 7;

/** Makes its owner slower, or faster: [amount]. */
export class HasteBuff extends HeldBuff {
  private readonly amount = (this.row.fx[1] ?? 0) * (this.row.fxType === SlowBuff ? -1 : 1);

  override init(): boolean {
    floatChange(Float.SPEED, this._owner, this.row.fxType === SlowBuff ? -1 : 1);
    return super.init();
  }

  protected override change(by: 1 | -1): void {
    const { info } = this._owner;
    info.changeAttribute_fix(Attr.Haste, by * this.amount);
    // Follows the attribute change both on arrival and on leaving.
    info.changeActionSpeed();
  }
}
