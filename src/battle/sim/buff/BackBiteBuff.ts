import { Attr } from '../attributes';
import { Hurt } from '../entity/BaseEntity';
import { Fx } from './fxTypes';
import { HeldBuff } from './HeldBuff';

const ATTACK = 1;

/**
 * Gives back to its owner a part of the damage that his skills do: [percent, attack or hit points of the giver, so many
 * ten-thousandths of them in all].
 */
export class BackBiteBuff extends HeldBuff {
  private most = 0;
  private dealt = 0;

  override init(): boolean {
    const { row: { fx: [, , base, cap = 0] }, _originer: { info } } = this;
    this.most = info.getAttribute_f(base === ATTACK ? Attr.Ack : Attr.MaxHp) * cap * 0.0001;
    return super.init();
  }

  protected override change(by: 1 | -1): void {
    this._owner.info.changeBuffData(Fx.BACK_BITE, by);
  }

  override backBite(damage: number): void {
    const part = damage * (this.row.fx[1] ?? 0) * 0.01, left = this.most - this.dealt;
    this.dealt += part;
    this._owner.reduceHP(this._originer.info, Math.min(part, left), Hurt.BUFF);
    if (this.dealt >= this.most) this.removeSelf();
  }
}
