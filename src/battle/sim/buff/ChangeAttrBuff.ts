/*
 * Settles one amount in init, before super.init() applies it through change(1); stop later calls
 * change(-1) with that same stored amount, so the attribute returns to where it was even if giver
 * or owner changed meanwhile.
 */
import { Attr } from '../attributes';
import { HeldBuff } from './HeldBuff';

const OF_GIVER = 1;

/** Changes an attribute: [which, amount, 1 for percent of the giver's, cap in percent of the owner's]. */
export class ChangeAttrBuff extends HeldBuff {
  private readonly attribute = this.row.fx[1] ?? 0;
  private amount = 0;

  override init(): boolean {
    const { attribute, _owner: { info: owner }, _originer: { info: originer } } = this;
    const [, , amount = 0, whose, cap] = this.row.fx;
    this.amount = whose === OF_GIVER ? originer.getAttribute(attribute) * amount * 0.01 : amount;
    // Bounds the amount only from above: a negative one passes uncapped.
    if (cap !== undefined) this.amount = Math.min(this.amount, owner.getAttribute(attribute) * cap * 0.01);
    return super.init();
  }

  protected override change(by: 1 | -1): void {
    const { attribute, amount, _owner: { info } } = this;
    if (attribute === Attr.MaxHp) info.changeMaxHp(by * amount);
    else info.changeAttribute_fix(attribute, by * amount);
  }
}
