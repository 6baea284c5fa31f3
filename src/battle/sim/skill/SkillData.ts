import { Attr } from '../attributes';
import { Fx } from '../buff/fxTypes';
import type { BaseEntity } from '../entity/BaseEntity';
import type { SkillRow } from '../rows/SkillRow';
import { Formula } from './Formula';
import { SkillConf } from './SkillConf';

/** The skills of one fighter: the current one, whom it reaches, and the rolls and damage of their hits. */
export class SkillData {
  /** The skill that runs or ran last. */
  current: SkillConf | null = null;
  isRunning = false;
  beHitEntitys: BaseEntity[] = [];
  fxEntitys: BaseEntity[] = [];
  /** How often the opening of the current rage skill has been played. */
  private _shakePrePlayCount = 0;
  private readonly _skillConfs = new Map<number, SkillConf>();

  constructor(private readonly _owner: BaseEntity) {}

  /** Makes a skill the current one. What it was at its first cast it stays. */
  setConf(row: SkillRow, skillType: number): SkillConf {
    this._shakePrePlayCount = 0;
    let conf = this._skillConfs.get(row.id);
    if (!conf) this._skillConfs.set(row.id, (conf = new SkillConf(this._owner, row, skillType)));
    return (this.current = conf);
  }

  /** A skill that was cast before. */
  getConf(skillId: number): SkillConf | undefined {
    return this._skillConfs.get(skillId);
  }

  /** Counts an opening of the rage skill that has played; true when another one follows. */
  isPalyAgainPreShake(): boolean {
    const show = this.current?._skillShowJson;
    return ++this._shakePrePlayCount < (show?.headCircleTimes ?? 0) && show?.headType === 1;
  }

  /** The damage of one hit before its own percentage. Draws once, whatever the skill. */
  calcDamage(conf: SkillConf, target: BaseEntity, skillType: number, targetCount: number): number {
    const { selfFx, conf: row } = conf.row, { info: attacker, battle } = this._owner;
    const percent = selfFx[1]![0] || this.sharedPercent(selfFx[11]!, targetCount);
    const [chance = 0, part = 0] = selfFx[5]!;
    const ignored = chance * 0.01 >= battle.random.next() ? part * 0.01 : 0;
    if (attacker._isElf) return Formula.calcElfDamage(attacker, target.info, percent, ignored, selfFx[12]![0]!);
    if (row.DamageType === 1) return Formula.calcPhysicDamage(attacker, target.info, percent, ignored, skillType);
    return row.DamageType === 2 ? Formula.calcMagicDamage(attacker, target.info, percent, ignored, skillType) : 0;
  }

  /** A percentage that all targets share; stacks of a buff can raise it up to a cap. */
  private sharedPercent([base = 0, buffId, perStack = 0, cap = 0]: readonly number[], targetCount: number) {
    if (buffId === undefined) return base / targetCount;
    return Math.min((base + this._owner.buff.getBuffNumByID(buffId) * perStack) / targetCount, cap);
  }

  isHit(conf: SkillConf, target: BaseEntity): boolean {
    if (conf.row.selfFx[10]![0] === 1) return true;
    return target.info.getBuffData(Fx.EVADE) <= 0 && this.roll(Formula.calcHitRate(this._owner.info, target.info));
  }

  /** The extra chance is in percent. */
  isCrit(conf: SkillConf, target: BaseEntity, extra: number): boolean {
    return this.roll(Formula.calcCritRate(this._owner.info, target.info, 100 * (conf.row.selfFx[2]![0]! + extra)));
  }

  isParry(target: BaseEntity): boolean {
    const parry = target.info.getAttribute_use(Attr.Parry) - this._owner.info.getAttribute_use(Attr.ReParry);
    return this.roll(Math.max(0, 0.0001 * parry));
  }

  private roll(rate: number) {
    return rate >= this._owner.battle.random.next();
  }
}
