import { FightConst } from '../FightConst';
import { type SkillRow, skillRows } from '../rows/SkillRow';
import { TestConfig } from '../TestConfig';
import { SkillType } from '../entity/EntityInfo';
import type { BaseEntity } from '../entity/BaseEntity';
import { Component } from './Component';
import { State } from './StateMachineComponent';

/** The nearest of his own side: whom a confused fighter attacks. */
const NEAREST_FRIEND = [2, 1];
const NEAREST_ENEMY = [2, 0];
/** The kind of target that is chosen by hate. */
const HATED = 3;
/** From anywhere. */
const EVERYWHERE = -1;
/** The first way of some monsters is a jump of so many milliseconds. */
const JUMP_MS = 400;

/** Decides in each step what its fighter does: his rage skill, the next skill of his rotation, or walking. */
export class AIComponent extends Component {
  static readonly place = 'ai';
  protected _skillMode: readonly number[] = this.info._ackMode;
  protected _curSkillIdx = 0;
  private _testCommon = !TestConfig.skillTest;
  private _testSpecial = !TestConfig.skillTest;
  private _testRage = !TestConfig.skillTest;
  private hasJumped = !this.info._isJumpFront;
  private ms = 0;

  override update(ms: number): void {
    this.ms = ms;
    if (!this._entity.move!._isMoving) this.exeLogic();
  }

  private exeLogic() {
    if (!this.commonAILogic() || this.isBusy()) return;
    const { _insertSkills: inserted, _slienceSkillCnt: silenced } = this.info;
    if (silenced > 0) {
      if (this._testCommon) this.selectCommon();
    } else if (inserted.length) {
      this.selectSkill(inserted[0]!, false, true);
    } else {
      const id = this._skillMode[this._curSkillIdx];
      if (id) this.selectSkill(id);
    }
  }

  private isBusy() {
    const { skill } = this._entity;
    return skill.IsRunSkill() || skill.IsSkillCD();
  }

  private selectCommon() {
    const id = this.info._commonAckIds[0];
    if (id) this.selectSkill(id);
  }

  /** True when the rotation may act. */
  protected commonAILogic(): boolean {
    const { _entity: entity, battle, info } = this;
    info._runRageSkillId = 0;
    if (entity.checkDie()) return false;
    const canRage = (info._isRunRageState = this.canRunRageSkill());
    if (entity.isUnable()) return false;
    if (battle.entityMgr.isOneSideAllDie()) {
      entity.stopMove();
      return false;
    }
    info._curSneer = entity.buff.getSneer();
    if (info._curSneer || info._isDisorderBuff) {
      if (!this.isBusy()) this.selectCommon();
      return false;
    }
    if (!canRage || !(battle.isAuto || info._isMonster)) return true;
    entity.skill.interrCurSkill();
    this.readyRageSkill(false);
    return false;
  }

  // Rage skills

  /**
   * Whether the rage skill can begin now. It is asked for everybody in each step, so what costs most comes last. The
   * look for a target makes it the one that he is after.
   */
  canRunRageSkill(): boolean {
    const { _entity: entity, battle, info } = this, { skill } = entity, id = info._rageSkillIds[0];
    if (!id) return false;
    if (TestConfig.isTest) {
      if (!this._testRage) return false;
      if (TestConfig.rageSkill) return !skill.IsRunSkill();
    }
    return info._com._curRage >= info._needRageValue
      && !info._ctrlBuffCnt && !info._slienceRageCnt && !info._isBanRageBuff && info._twinSign !== 2
      && !info._isDied && !entity.isUnable()
      && (!skill.IsRunSkill() || skill.IsCanBreak())
      && !battle.effectMgr.hasFullScreen()
      && !battle.entityMgr.isSomeOneRunOnlyRageSkill()
      && this.selectSkill(id, true);
  }

  /** The player wants the rage skill now. */
  manualRunRageSkill(): void {
    if (!this.battle.componentMgr.isDeciding || !this.canRunRageSkill()) return;
    this._entity.skill.interrCurSkill();
    this.readyRageSkill(true);
  }

  /** Casts the rage skill: at once for a player, else after all decisions of this step. */
  readyRageSkill(isManual: boolean): boolean {
    return this.selectSkill(this.info._rageSkillIds[0]!, false, false, isManual);
  }

  // Choosing and casting

  /** Casts a skill, or walks until he can. True when it can be cast from here, which is all that a check looks at. */
  selectSkill(skillId: number, isCheck = false, isInserted = false, isForced = false): boolean {
    const { _entity: entity, info, battle } = this, type = info.getSkillType(skillId);
    if (entity._isPause && type !== SkillType.RAGE) return false;
    let row = skillRows.get(skillId);
    if (!row) {
      battle.trace(`no skill ${skillId}: hero ${info._heroId}, break level ${info._breakLv}`);
      if (isInserted) info._insertSkills.shift(); // it would hold up all others
      return false;
    }
    row = this.swap(row);
    const target = this.getAITarget(row, type);
    if (!target) {
      entity.stopMove();
      return false;
    }
    const dx = target._x - entity._x;
    if (!isCheck) entity.body!.setDBFlip(dx ? dx < 0 : info._isMonster);
    info.setAITarget(target);
    const isNear = this.isNear(target, row.conf.ReleaseScope);
    if (isCheck) return isNear;
    if (isNear) this.runSkill(row.id, isInserted, isForced);
    else this.approach(target, row.conf.ReleaseScope);
    return isNear;
  }

  /** With enough stacks of a buff some skills become another one. */
  private swap(row: SkillRow): SkillRow {
    const { _curSneer, _isDisorderBuff } = this.info, swap = row.special(1);
    if (!swap || _curSneer || _isDisorderBuff) return row;
    const { buff } = this._entity;
    for (let i = 1; i <= 3; i++) {
      if (swap[i] && buff.getBuffNumByID(swap[i]!) >= swap[0]!) return skillRows.get(swap[4]!) ?? row;
    }
    return row;
  }

  /** Who taunts him, a friend if he is confused, or whom the skill is for. */
  protected getAITarget(row: SkillRow, skillType: number): BaseEntity | null {
    const { _entity: entity, info } = this, { targets } = this.battle.entityMgr;
    if (info._curSneer) return info._curSneer;
    if (!info._isDisorderBuff) {
      const target = targets.first(entity, row.conf.AiTarget, row, skillType);
      // Who came later is hated by nobody: he is struck when nobody else is left.
      return target ?? (row.conf.AiTarget[0] === HATED ? targets.first(entity, NEAREST_ENEMY, row, skillType) : null);
    }
    const friend = targets.first(entity, NEAREST_FRIEND, row, skillType);
    if (!friend) entity.stopAction();
    return friend;
  }

  /** Near enough to cast; a little too far is near enough where somebody of his side stands in the way. */
  private isNear(target: BaseEntity, scope: number) {
    if (scope === EVERYWHERE) return true;
    const { _entity: entity } = this, dx = target._x - entity._x, dy = target._ry - entity._ry;
    const away = Math.floor(Math.sqrt(dx * dx + dy * dy));
    if (away <= scope) return true;
    return away <= scope + FightConst.FIGHT_MOVE_R && !this.battle.entityMgr.isCloseInOneLine(entity, target);
  }

  private approach(target: BaseEntity, scope: number) {
    const { _entity: entity } = this, { _x: x, _ry: y } = entity, isRight = target._x > x;
    if (!this.hasJumped) {
      this.hasJumped = true;
      return entity.state!.changeState(State.JUMP, [0, JUMP_MS, scope, target.info._objectId]);
    }
    const toX = target._x + (isRight ? -scope : scope);
    if (isRight ? toX > x : toX < x) return entity.move!.run(toX, target._ry, this.ms);
    // Near enough but for his row: he goes up or down.
    const step = Math.sqrt(target._ry);
    entity.move!.run(x, y + (target._ry > y ? step : -step), this.ms);
  }

  private runSkill(skillId: number, isInserted: boolean, isForced: boolean) {
    if (this.info.getSkillType(skillId) !== SkillType.RAGE || isForced) return this.gotoRunSkill(skillId, isInserted);
    this.info._runRageSkillId = skillId;
    this.info._isInsertRageSkill = isInserted;
  }

  /** Begins a skill, and moves the rotation on. */
  gotoRunSkill(skillId: number, isInserted: boolean): void {
    const { info, _skillMode: { length } } = this, type = info.getSkillType(skillId);
    this._entity.skill.runSkill(skillId, type, isInserted);
    if (isInserted) info._insertSkills.shift();
    else if (type !== SkillType.RAGE && length) this._curSkillIdx = (this._curSkillIdx + 1) % length;
  }

  // The test panel

  setTestCommonSkill(on: boolean, ackMode: readonly number[]): void {
    this._testCommon = on;
    this.setTestSkillMode(ackMode);
  }

  setTestSpecialSkill(on: boolean, ackMode: readonly number[]): void {
    this._testSpecial = on;
    this.setTestSkillMode(ackMode);
  }

  setTestRageSkill(on: boolean): void {
    this._testRage = on;
  }

  getTestCommonSkill(): boolean {
    return this._testCommon;
  }

  getTestSpecialSkill(): boolean {
    return this._testSpecial;
  }

  getTestRageSkill(): boolean {
    return this._testRage;
  }

  private setTestSkillMode(ackMode: readonly number[]) {
    this._skillMode = ackMode.filter((id) => {
      return this.info.getSkillType(id) === SkillType.NORMAL ? this._testCommon : this._testSpecial;
    });
    if (this._skillMode.length < ackMode.length) this._curSkillIdx = 0;
  }
}
