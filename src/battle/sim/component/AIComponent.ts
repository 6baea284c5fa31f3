import { FightConst } from '../FightConst';
import { type SkillRow, skillRows } from '../rows/SkillRow';
import { SkillType } from '../entity/EntityInfo';
import type { BaseEntity } from '../entity/BaseEntity';
import { Component } from './Component';

/** Decides in each step what its fighter does: his rage skill, the next skill of his rotation, or walking. */
export class AIComponent extends Component {
  static readonly place = 'ai';
  protected readonly _skillMode = this.info._ackMode;
  protected _curSkillIdx = 0;
  private ms = 0;

  override update(ms: number): void {
    this.ms = ms;
    this.exeLogic();
  }

  private exeLogic() {
    if (!this.commonAILogic()) return;
    const { skill } = this._entity, id = this._skillMode[this._curSkillIdx];
    if (!skill.IsRunSkill() && !skill.IsSkillCD() && id) this.selectSkill(id);
  }

  /** True when the rotation may act. */
  protected commonAILogic(): boolean {
    const { _entity: entity, battle } = this;
    if (entity.checkDie() || entity.isUnable()) return false;
    if (!battle.entityMgr.isOneSideAllDie()) return true;
    entity.stopMove();
    return false;
  }

  /** Whether the rage skill can begin now. */
  canRunRageSkill(): boolean {
    return false;
  }

  /** The player wants the rage skill now. */
  manualRunRageSkill(): void {}

  /** Casts a skill, or walks until he can; true when it is cast. */
  selectSkill(skillId: number, isCheck = false, isInserted = false, isForced = false): boolean {
    const { _entity: entity, info, battle } = this, row = skillRows.get(skillId);
    const target = row && this.getAITarget(row);
    if (!target) {
      entity.stopMove();
      return false;
    }
    info.setAITarget(target);
    const { ReleaseScope: scope } = row.conf, dx = target._x - entity._x, dy = target._ry - entity._ry;
    const away = Math.floor(Math.sqrt(dx * dx + dy * dy));
    const near = scope === -1 || away <= scope
      || (away <= scope + FightConst.FIGHT_MOVE_R && !battle.entityMgr.isCloseInOneLine(entity, target));
    if (isCheck) return near;
    if (dx) entity.body!.setDBFlip(dx < 0);
    if (near) this.runSkill(skillId, isInserted, isForced);
    else entity.move!.run(target._x - Math.sign(dx) * scope, target._ry, this.ms);
    return near;
  }

  protected getAITarget(row: SkillRow): BaseEntity | null {
    const { targets } = this.battle.entityMgr;
    return targets.first(this._entity, row.conf.AiTarget, row, this.info.getSkillType(row.id));
  }

  private runSkill(skillId: number, isInserted: boolean, isForced: boolean) {
    if (this.info.getSkillType(skillId) !== SkillType.RAGE || isForced) return this.gotoRunSkill(skillId, isInserted);
    this.info._runRageSkillId = skillId;
    this.info._isInsertRageSkill = isInserted;
  }

  /** Begins a skill, and moves the rotation on. */
  gotoRunSkill(skillId: number, isInserted: boolean): void {
    const type = this.info.getSkillType(skillId);
    this._entity.skill.runSkill(skillId, type, isInserted);
    if (isInserted) this.info._insertSkills.shift();
    else if (type !== SkillType.RAGE) this._curSkillIdx = (this._curSkillIdx + 1) % this._skillMode.length;
  }
}
