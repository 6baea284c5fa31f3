import { Hurt } from '../entity/BaseEntity';
import type { EntityInfo } from '../entity/EntityInfo';
import { Fx } from './fxTypes';
import { HeldBuff } from './HeldBuff';

/** The giver takes a part of the damage on its owner: [percent, percent less of it for the giver]. */
export class AllocHuretOri extends HeldBuff {
  protected override change(by: 1 | -1): void {
    this._owner.info.changeBuffData(Fx.GUARD, by * (this.row.fx[1] ?? 0));
  }

  override allocHurt(attacker: EntityInfo, damage: number): number {
    const [, percent = 0, less = 0] = this.row.fx, share = damage * percent * 0.01;
    this._originer.reduceHP(attacker, share * (1 - less * 0.01), Hurt.BUFF);
    return share;
  }
}
