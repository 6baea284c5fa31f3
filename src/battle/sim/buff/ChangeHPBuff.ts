import { Attr } from '../attributes';
import { HeldBuff } from './HeldBuff';

/** Changes the most hit points that its owner can have: [percent]. */
export class ChangeHPBuff extends HeldBuff {
  private readonly amount = this._owner.info.getAttribute(Attr.MaxHp) * (this.row.fx[1] ?? 0) * 0.01;

  protected override change(by: 1 | -1): void {
    this._owner.info.changeMaxHp(by * this.amount);
  }
}
