import { Attr } from '../attributes';
import type { BaseEntity } from '../entity/BaseEntity';
import type { EntityInfo } from '../entity/EntityInfo';
import type { SkillRow } from '../rows/SkillRow';
import { Formula } from './Formula';
import { SkillConf } from './SkillConf';

/** The skills of one fighter: the current one, whom it reaches, and the rolls and damage of its hits. */
export class SkillData {
  /** The skill that runs or ran last. */
  current: SkillConf | null = null;
  isRunning = false;
  isInCD = false;
  beHitEntitys: BaseEntity[] = [];
  fxEntitys: BaseEntity[] = [];
  private readonly confs = new Map<number, SkillConf>();

  constructor(private readonly owner: BaseEntity) {}

  /** Makes a skill the current one. */
  setConf(row: SkillRow, skillType: number): SkillConf {
    let conf = this.confs.get(row.id);
    if (!conf) this.confs.set(row.id, (conf = new SkillConf(this.owner, row, skillType)));
    return (this.current = conf);
  }

  /** The damage of one hit before its own percentage. */
  calcDamage(attacker: EntityInfo, target: EntityInfo, conf: SkillConf, skillType: number, _targetCount: number): number {
    this.owner.battle.random.next(); // the roll for ignored defence
    const { selfFx, conf: row } = conf.row, percent = selfFx[1]![0]!;
    if (row.DamageType === 1) return Formula.calcPhysicDamage(attacker, target, percent, 0, skillType);
    return row.DamageType === 2 ? Formula.calcMagicDamage(attacker, target, percent, 0, skillType) : 0;
  }

  isHit(attacker: EntityInfo, target: EntityInfo): boolean {
    if (this.current!.row.selfFx[10]![0] === 1) return true;
    return target.getBuffData(48) <= 0 && this.roll(Formula.calcHitRate(attacker, target));
  }

  isCrit(attacker: EntityInfo, target: EntityInfo, extra = 0): boolean {
    return this.roll(Formula.calcCritRate(attacker, target, 100 * (this.current!.row.selfFx[2]![0]! + extra)));
  }

  isParry(attacker: EntityInfo, target: EntityInfo): boolean {
    return this.roll(0.0001 * (target.getAttribute_use(Attr.Parry) - attacker.getAttribute_use(Attr.ReParry)));
  }

  private roll(rate: number) {
    return Math.max(0, rate) >= this.owner.battle.random.next();
  }
}
