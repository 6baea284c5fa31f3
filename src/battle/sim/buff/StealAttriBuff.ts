import { Attr } from '../attributes';
import { Float } from '../BattlePort';
import { floatChange } from './floatChange';
import { Fx } from './fxTypes';
import { HeldBuff } from './HeldBuff';

/** What can be stolen, by the first argument: the attribute, the buff value that adds to it, and the notice. */
const STOLEN = [undefined, [Attr.Ack, Fx.ATTACK, Float.ATTACK], [Attr.Def, Fx.DEFENCE, Float.DEFENCE]] as const;

/** The giver has a part of his owner's attack or defence: [which, percent, cap in percent of the giver's attack]. */
export class StealAttriBuff extends HeldBuff {
  private amount = 0;

  override init(): boolean {
    const { row: { fx: [, which = 0, percent = 0, cap] }, _owner: owner, _originer: originer } = this;
    const stolen = STOLEN[which];
    if (!stolen) return false;
    const [attribute, , float] = stolen, amount = owner.info.getAttribute(attribute) * percent * 0.01;
    const most = cap === undefined ? Infinity : originer.info.getAttribute(Attr.Ack) * cap * 0.01;
    this.amount = Math.min(amount, most);
    floatChange(float, owner, -1);
    floatChange(float, originer, 1);
    return super.init();
  }

  protected override change(by: 1 | -1): void {
    const value = STOLEN[this.row.fx[1]!]![1];
    this._owner.info.changeBuffData(value, -by * this.amount);
    this._originer.info.changeBuffData(value, by * this.amount);
  }
}
