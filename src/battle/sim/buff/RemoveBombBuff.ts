import { Attr } from '../attributes';
import { Hurt } from '../entity/BaseEntity';
import { BaseBuff } from './BaseBuff';

/**
 * Explodes among its owner and his friends when it leaves, unless it is dispelled: [radius, percent of the giver's
 * attack, at how many all explode].
 */
export class RemoveBombBuff extends BaseBuff {
  override init(): boolean {
    const { buff } = this._owner;
    if (buff.getBuffNumByID(this.id) >= this.row.fx[3]! - 1) buff.setBombFlag();
    return true;
  }

  override stop(): void {
    if (!this._disperRemove) this.bomb();
    super.stop();
  }

  private bomb() {
    const { row: { fx: [, radius = 0, percent = 0] }, _owner: owner, _originer: { info } } = this;
    const { entityMgr, isFinish } = owner.battle, hurt = info.getAttribute_f(Attr.Ack) * percent * 0.01;
    if (isFinish) return;
    const near = entityMgr.getOneSideInCircle(owner, entityMgr.getOneSideList(owner.info._isMonster), radius);
    for (const one of [...near, owner]) one.reduceHP(info, hurt, Hurt.BUFF);
  }
}
