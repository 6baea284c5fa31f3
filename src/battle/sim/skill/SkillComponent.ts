import { Component } from '../component/Component';
import { State } from '../component/StateMachineComponent';
import type { BaseEntity } from '../entity/BaseEntity';
import { SkillType } from '../entity/EntityInfo';
import { FightConst } from '../FightConst';
import { type SkillRow, skillRows } from '../rows/SkillRow';
import { dealHitPoint } from './hitPoint';
import { SkillData } from './SkillData';

/** Casts the skills of a fighter, one at a time. What happens at a hit point is in `hitPoint.ts`. */
export class SkillComponent extends Component {
  static readonly place = 'skill';
  readonly data = new SkillData(this._entity);

  // What others ask

  IsRunSkill(): boolean {
    return this.data.isRunning;
  }

  IsSkillCD(): boolean {
    return this.data.isInCD;
  }

  /** Whether the current skill can be interrupted. */
  IsCanBreak(): boolean {
    return !this.data.current?.row.conf.IsBreak;
  }

  IsOnlyRage(): boolean {
    return this.data.current?.row.conf.IsOnlyRage === 1;
  }

  getCurSkillId(): number {
    return this.data.current?.row.id ?? 0;
  }

  getCurSkillConf(): SkillRow | null {
    return this.data.current?.row ?? null;
  }

  getHitPointCnt(): number {
    return this.data.current?._hitPointCnt ?? 0;
  }

  /** Whom the current cast hits: as they are, not to be kept or changed. */
  getBeHitEntitys(): readonly BaseEntity[] {
    return this.data.beHitEntitys;
  }

  /** Adds targets to the current cast. */
  addSkillTargets(entitys: readonly BaseEntity[]): void {
    for (const one of entitys) if (!this.data.beHitEntitys.includes(one)) this.data.beHitEntitys.push(one);
  }

  // A cast

  runSkill(skillId: number, skillType: number, _isInserted: boolean): void {
    const { data, info, battle, _entity: entity } = this, row = skillRows.get(skillId);
    const show = row?.conf.SkillTarget.length ? data.setConf(row, skillType)._skillShowJson : undefined;
    if (!show?.name) return;
    battle.record.setActDataSkill(info._objectId, skillId, skillType);
    if (!this.setSkillTargets().length) return entity.stopMove();
    data.isRunning = true;
    const { ATTACK, SKILL, RAGE } = State, { name } = show;
    const isNormal = FightConst.ACTION_ACK_SET.includes(name), isSmall = FightConst.ACTION_SKILL_SET.includes(name);
    entity.state!.changeState(isNormal ? ATTACK : isSmall ? SKILL : RAGE, [name]);
    entity.onRageChange(row!.selfFx[4]![0]!, skillType === SkillType.RAGE, false, true);
  }

  /** A spirit or a magic ware casts; true when it does. */
  runElfSkill(_skillId: number): boolean {
    return false;
  }

  runMagicSkill(_skillId: number): boolean {
    return false;
  }

  /** Makes a skill the current one without casting it, for replays. */
  setSkillConf(skillId: number, skillType: number): void {
    const row = skillRows.get(skillId);
    if (row) this.data.setConf(row, skillType);
  }

  private setSkillTargets(): readonly BaseEntity[] {
    const { data, info } = this, { row, _skillType } = data.current!;
    const found = this.battle.entityMgr.targets.byType(this._entity, row.conf.SkillTarget, row, _skillType);
    if (!found.length && info._aiTarget) found.push(info._aiTarget);
    return (data.beHitEntitys = found);
  }

  /** An event of the running action: "hit1", "jump", "shake1". */
  onActionEvent(name: string): void {
    if (!name.startsWith('hit') || this.battle.isFinish) return;
    const events = this.data.current?.row.hits[Number(name.slice(3))];
    if (events) dealHitPoint(this, events);
  }

  /** A projectile has arrived. */
  onTrajeFinish(_targets: readonly BaseEntity[], _skillId: number, _isFirst: boolean, _index: number): void {}

  onAckActionComplete(): void {
    this.end();
  }

  onSkillActionComplete(): void {
    this.end();
  }

  onRageSkillActionComplete(): void {
    this.end();
  }

  private end() {
    this.data.isRunning = false;
    this.waitSkillCD();
    this._entity.onUnableStateFinish();
  }

  private waitSkillCD() {
    const { data, info } = this;
    data.isInCD = true;
    const ms = (data.current!.row.conf.AttBlank ?? 0) / info.getActionSpeed();
    this.battle.loop.getTween(this).wait(ms).call(() => (data.isInCD = false));
  }

  /** Ends the running skill if it can be interrupted; true when it was. */
  interrCurSkill(): boolean {
    if (!this.IsRunSkill() || !this.IsCanBreak()) return false;
    this.data.isRunning = false;
    this.waitSkillCD();
    this.battle.effectMgr.onInterrSkill(this._entity);
    if (!this._entity.isUnable()) this._entity.state?.changeState(State.STAND);
    return true;
  }

  /** His death begins: nothing runs any more. */
  onEnterDie(): void {
    this.data.isRunning = false;
  }

  override pause(): void {
    this.battle.loop.pauseTween(this);
  }

  override resume(): void {
    this.battle.loop.resumeTween(this);
  }

  override stop(): void {
    this.battle.loop.removeTween(this);
  }
}
