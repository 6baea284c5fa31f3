import { distance2 } from '../entity/areas';
import type { BaseEntity } from '../entity/BaseEntity';
import { SkillType } from '../entity/EntityInfo';
import { BaseBuff } from './BaseBuff';

const OWN_SIDE = 1;
/** In steps. */
const SECOND = 60;

/** Gives buffs to those who are near its owner, for as long as they are: [whose side, radius, up to three buffs]. */
export class FieldBuff extends BaseBuff {
  private readonly radius = this.row.fx[2] ?? 0;
  /** Who is near, with the buffs that he got. */
  private readonly members = new Map<BaseEntity, BaseBuff[]>();
  private steps = 0;

  override init(): boolean {
    this.checkField();
    return true;
  }

  override updata(): void {
    if (++this.steps % SECOND === 0) this.checkField();
    super.updata();
  }

  private checkField() {
    const { _owner: owner, members, radius } = this, { entityMgr } = owner.battle;
    for (const one of [...members.keys()]) if (!this.reaches(one)) this.removeFieldBuff(one);
    const isB = owner.info._isMonster === (this.row.fx[1] === OWN_SIDE);
    const side = entityMgr.getTargets(false, SkillType.NONE, isB);
    for (const one of entityMgr.getOneSideInCircle(owner, side, radius)) {
      if (!this._isRemoved && !members.has(one)) this.addFidldBuff(one);
    }
  }

  private reaches({ _x, _ry, info }: BaseEntity) {
    const { _owner: owner, radius } = this;
    return !info._isDied && distance2(_x, _ry, owner._x, owner._ry) <= radius * radius;
  }

  private addFidldBuff(one: BaseEntity) {
    const given: BaseBuff[] = [];
    this.members.set(one, given);
    for (const id of this.row.fx.slice(3, 6)) {
      const buff = id && one.buff.addBuff(this._owner, id);
      if (buff) given.push(buff);
    }
  }

  /** What has left already was taken over by somebody else's of its kind. */
  private removeFieldBuff(one: BaseEntity) {
    const given = this.members.get(one) ?? [];
    this.members.delete(one);
    for (const buff of given) if (!buff._isRemoved) one.buff.removeBuffByID(buff.id, 1);
  }

  override stop(): void {
    for (const one of [...this.members.keys()]) if (!one.info._isDied) this.removeFieldBuff(one);
    super.stop();
  }
}
