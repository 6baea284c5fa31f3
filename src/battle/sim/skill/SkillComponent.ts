import { Message, State } from '../component/StateMachineComponent';
import { WaitingComponent } from '../component/WaitingComponent';
import { ShowKind } from '../EffectMgr';
import type { BaseEntity } from '../entity/BaseEntity';
import { distance2 } from '../entity/areas';
import { SkillType } from '../entity/EntityInfo';
import { FightConst } from '../FightConst';
import { Var } from '../passive/PassiveVar';
import { Trigger } from '../passive/triggers';
import { SkillConfig } from '../rows/SkillConfig';
import { type SkillRow, skillRows } from '../rows/SkillRow';
import { Formula } from './Formula';
import { dealHitPoint } from './hitPoint';
import { onAdsorbAirFx, onAdsorbAroundFx } from './knocks';
import type { SkillConf } from './SkillConf';
import { SkillData } from './SkillData';
import { dealFx, dealHeal } from './skillFx';

/** Passive variables that hold from one first hit point to the next. */
const OF_CAST = [Var.CAST_HURT, Var.HEAL, Var.LEAST_CRIT];
/** The hits of an action that stacks of a buff make longer, without any. */
const LOOPED_HITS = 5;

/**
 * Casts the skills of a fighter, one at a time. A rage skill winds up first, and all others stand still meanwhile. The
 * events of the action, or times of the table where there is no body, are the hit points: `hitPoint.ts` deals them.
 */
export class SkillComponent extends WaitingComponent {
  static readonly place = 'skill';
  readonly data = new SkillData(this._entity);
  /** The damage of the current cast. */
  _oneSkillHurt = 0;
  /** Whom the current cast has moved, by the way of `Control`. */
  readonly moved: BaseEntity[][] = [];
  /** Milliseconds until the next skill. */
  private _skillCD = 0;
  /** Hit points that came while somebody wound up a rage skill. */
  private _windupEvents: (() => void)[] = [];
  private _eventEffs: string[] = [];

  // What others ask

  IsRunSkill(): boolean {
    return this.data.isRunning;
  }

  IsSkillCD(): boolean {
    return this._skillCD > 0;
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

  /** Makes a skill the current one without casting it, for replays. */
  setSkillConf(skillId: number, skillType: number): void {
    const row = skillRows.get(skillId);
    if (row) this.data.setConf(row, skillType);
  }

  // A cast

  /** Begins a skill. An inserted rage skill costs nothing. */
  runSkill(skillId: number, skillType: number, isInserted: boolean): void {
    const { info, battle, _entity: entity } = this, conf = this.prepare(skillId, skillType);
    if (!conf) return;
    battle.record.setActDataSkill(info._objectId, skillId, skillType);
    if (!this.setSkillTargets(conf).length) return entity.stopMove();
    this.begin(conf);
    this.data.isRunning = true;
    if (skillType === SkillType.RAGE) this.windUp(conf, isInserted);
    else this.playSkillAction(conf);
    if (skillType === SkillType.SMALL || skillType === SkillType.RAGE) this.playSound(conf);
    entity.onRageChange(conf.row.selfFx[4]![0]!, skillType === SkillType.RAGE, false, true);
  }

  /** Makes a skill the current one; null where it cannot be cast. */
  private prepare(skillId: number, skillType: number): SkillConf | null {
    const row = skillRows.get(skillId);
    if (!row) this.battle.trace(`${this.info._logName} has no skill ${skillId}`);
    if (!row?.conf.SkillTarget?.length) return null;
    const conf = this.data.setConf(row, skillType);
    return conf._skillShowJson ? conf : null;
  }

  /** The targets stand: the cast begins anew for them. */
  private begin({ row: { id, conf } }: SkillConf) {
    const { data, info, _entity: entity } = this;
    for (const { info: { _trig25Skills: told } } of data.beHitEntitys) {
      const at = told.indexOf(id);
      if (at >= 0) told.splice(at, 1);
    }
    Formula.calcRealAck(info);
    if (conf.FxTarget) data.fxEntitys = this.battle.entityMgr.targets.byType(entity, conf.FxTarget);
    this._oneSkillHurt = 0;
    this.moved.length = 0;
    this._eventEffs.length = 0;
  }

  private setSkillTargets({ row, _skillType }: SkillConf): readonly BaseEntity[] {
    const { data, info, _entity: entity } = this, sneer = entity.buff.getSneer();
    if (sneer) return (data.beHitEntitys = [sneer]);
    const found = info._isDisorderBuff
      ? []
      : this.battle.entityMgr.targets.byType(entity, row.conf.SkillTarget, row, _skillType);
    if (!found.length && info._aiTarget) found.push(info._aiTarget);
    return (data.beHitEntitys = found);
  }

  /** The body plays the action of a skill. */
  private playSkillAction(conf: SkillConf) {
    const { info, _entity: entity, battle } = this, { name = '' } = conf._skillShowJson!;
    const isRage = conf._skillType === SkillType.RAGE, state = stateOf(name);
    info._playBombState = false;
    this.onPlaySkillAction(conf);
    if (state) entity.state!.changeState(state, [name]);
    if (isRage) {
      const ms = entity.timer!.getEventTime(name) / info.getActionSpeed();
      battle.loop.getTween(info).wait(ms).call(() => this.onOpeningEnd(name));
    }
    if (conf.attack.length) {
      this.spendStacks(conf);
      this.playAttack(conf, isRage);
      entity.triggerPassive(Trigger.ACTION, { skillType: conf._skillType });
    }
    if (!state) this.playWithoutAction(conf);
  }

  /** No action will ever tell of hits and its end: all comes at once. */
  private playWithoutAction(conf: SkillConf) {
    this.battle.trace(`skill ${conf.row.id} has no action to play`);
    this._entity.stopMove();
    for (let n = 1; n <= conf._hitPointCnt; n++) this.onHit(conf, n);
    this.onRageSkillActionComplete();
  }

  /** Pulls, the jump to the target and another choice of targets come with the action. */
  private onPlaySkillAction({ row, _skillType }: SkillConf) {
    const { _entity: entity, info, data, battle } = this, { entityMgr, loop } = battle;
    const air = row.special(4), around = row.special(5), jump = row.special(6), radius = row.special(10)?.[0] ?? 0;
    const pull = (how: typeof onAdsorbAirFx, values: readonly number[], ms = 0) => {
      for (const one of data.beHitEntitys) loop.getTween(this).wait(ms).call(() => how(entity, one, values));
    };
    if (air) pull(onAdsorbAirFx, air, air[3]);
    if (around) pull(onAdsorbAroundFx, around, around[2]);
    if (jump && info._aiTarget) entity.fxJump(jump, info._aiTarget);
    const first = data.beHitEntitys[0];
    if (radius <= 0 || !first) return;
    const side = entityMgr.getTargets(true, _skillType, first.info._isMonster);
    data.beHitEntitys = [...entityMgr.getOneSideInCircle(first, side, radius), first];
  }

  /** Stacks of a buff make the cast longer, and are spent for it. */
  private spendStacks(conf: SkillConf) {
    const [buffId = 0, perHit = 1, most = 0] = conf.row.special(3) ?? [], { buff } = this._entity;
    if (!buffId) return;
    conf._hitPointCnt = LOOPED_HITS + Math.min(Math.floor(buff.getBuffNumByID(buffId) / perHit), most);
    this.battle.record.setHitPointCnt(this.info._objectId, conf._hitPointCnt);
    buff.removeBuffByID(buffId);
  }

  private playAttack(conf: SkillConf, isRage: boolean) {
    const { effectMgr } = this.battle, { beHitEntitys } = this.data, { row: { id }, _skillShowJson: show } = conf;
    for (const effect of conf.attack) {
      const index = show!.attack!.indexOf(effect);
      effectMgr.playEffetByJson(this._entity, effect, beHitEntitys, id, ShowKind.ATTACK, index, isRage);
    }
  }

  /** Shows what a skill does on those hit, or on those that its `Fx` reach. */
  playEffects({ row: { id }, _skillShowJson: show }: SkillConf, kind: number, targets: readonly BaseEntity[]): void {
    const list = kind === ShowKind.HURT ? show?.hurt : show?.fxHurt;
    list?.forEach((effect, index) => {
      this.battle.effectMgr.playEffetByJson(this._entity, effect, targets, id, kind, index, false);
    });
  }

  playSound({ _skillType }: SkillConf): void {
    const { battle, info, _entity } = this;
    if (battle.isIdleFight) return;
    battle.port.playSkillEffect(_entity, _skillType);
    battle.record.setActDataSound(Number(info._modelId), info._fashionNo, _skillType);
  }

  // The wind-up of a rage skill

  private windUp(conf: SkillConf, isInserted: boolean) {
    const { info, battle, _entity: entity } = this, { record, port } = battle, { _objectId: id } = info;
    const { name = '', headHideEff } = conf._skillShowJson!;
    if (!isInserted) info.onRunRageSkill(conf.row.id);
    // Who hears of the payment can end the cast.
    if (!this.data.isRunning) return;
    battle.entityMgr.setWindup(info, true);
    battle.pauseFight();
    info._isHeadHidden = headHideEff === 1;
    battle.onWinupAction(true, entity, info._isHeadHidden);
    if (!info._isMonster) port.onRunRageSkill(entity);
    entity.body!.gotoAndStop(name);
    record.setActDataStop(id, name);
    info._playBombState = true;
    battle.effectMgr.playBombEffect(entity, () => this.playSkillAction(conf));
    if (info._isMonster) return;
    port.playVoice(entity);
    record.setActDataVoice(Number(info._modelId), info._fashionNo, id);
  }

  private onOpeningEnd(action: string) {
    if (!this.data.isPalyAgainPreShake()) return this.onWindupFinish();
    this._windupEvents = [];
    this._entity.body!.play(action, 1);
  }

  /** The others go on, unless one more winds up: then he waits with them. */
  onWindupFinish(): void {
    const { info, battle, _entity: entity } = this, { entityMgr } = battle;
    if (!info._isWindup) return;
    battle.loop.removeTween(info);
    info._playBombState = false;
    entityMgr.setWindup(info, false);
    battle.onWinupAction(false, entity, info._isHeadHidden);
    if (!entityMgr.isWinguping()) battle.resumeFight();
  }

  // Casts without a body

  /** A spirit casts; true when it does. */
  runElfSkill(skillId: number): boolean {
    return this.playSkillActionVirtual(skillId);
  }

  /** A magic ware casts; true when it does. */
  runMagicSkill(skillId: number): boolean {
    this.battle.port.playSoundById(MAGIC_SOUND);
    return this.playSkillActionVirtual(skillId);
  }

  private playSkillActionVirtual(skillId: number): boolean {
    const { data, info, battle, _entity: entity } = this, { entityMgr, port, record, loop } = battle;
    const conf = this.prepare(skillId, info.getSkillType(skillId)), times = conf?.row.hitEff?.GodTime ?? [];
    if (!conf || !times.length) return false;
    const { row } = conf, found = entityMgr.targets.byType(entity, row.conf.SkillTarget, row, conf._skillType);
    if (!found.length) return false;
    data.beHitEntitys = found;
    this.begin(conf);
    this.playAttack(conf, false);
    if (info._isMagic) {
      port.onRunMagicSkill(entity, true, skillId);
      record.setActDataMagicEff(info._isMonster, true);
    }
    this.onPlaySkillAction(conf);
    times.forEach((ms, i) => loop.getTween(this).wait(ms).call(() => this.onHit(conf, i + 1)));
    return true;
  }

  // Hit points

  /** An event of the running action: "hit1", "jump", "shake1". In replays only those that move him count. */
  onActionEvent(event: string): void {
    const conf = this.data.current, { state } = this._entity;
    if (!conf) return;
    if (event.startsWith('c')) {
      if (conf.row.special(7)) state!.handlerMsg(Message.LOOP, { event, loopTime: conf.row.hitEff?.LoopTime ?? 0 });
    } else if (event === 'jump') this.onJump(conf);
    else if (this.battle.isRecordFight) return;
    else if (event.startsWith('hit')) this.onHit(conf, Number(event.slice(3)));
    else if (/^[se]\d$/.test(event)) {
      if (conf.row.special(3)) state!.handlerMsg(Message.LOOP_HIT, { event, hitCount: conf._hitPointCnt });
    } else if (event.startsWith('eff') && event.length > 3) this.playEventEffects(conf, event);
  }

  private playEventEffects({ row: { id } }: SkillConf, event: string) {
    if (this._eventEffs.includes(event)) return;
    this._eventEffs.push(event);
    SkillConfig.find(event)?.attack?.forEach((effect, index) => {
      this.battle.effectMgr.playEffetByJson(this._entity, effect, [], id, ShowKind.ATTACK, index, false, event);
    });
  }

  /** He leaps to where he reaches most of them, and hits whom he reaches from there. */
  private onJump(conf: SkillConf) {
    const [speed, place = 0] = conf.row.special(11) ?? [], { _entity: entity, battle, info } = this;
    if (!speed) return;
    const { _x, _y } = entity, { x, y } = battle.entityMgr.getDensePos(entity, place);
    const ms = (1000 * Math.sqrt(distance2(_x, _y, x, y))) / speed / info.getActionSpeed();
    entity._x = x;
    entity._y = entity._ry = y;
    this.setSkillTargets(conf);
    entity._x = _x;
    entity._y = _y;
    battle.loop.getTween(entity).to({ _x: x, _y: y }, ms).call(() => (entity._ry = entity._y));
  }

  /** Hit point N of a cast; it waits while somebody winds up. */
  private onHit(conf: SkillConf, n: number, looped = this.info._whiteBoneHitIdx) {
    const { battle } = this, { _hitPointCnt: count, row } = conf;
    if (battle.isFinish) return;
    if (battle.entityMgr.isWinguping()) {
      this._windupEvents.push(() => this.onHit(conf, n, looped));
      return;
    }
    const at = !looped ? n : looped < count ? looped : LOOPED_HITS + (row.special(3)?.[2] ?? 0);
    const isLast = (looped || n) === count, events = row.hits[at];
    if (at === 1) this.onFirstHitPoint(conf);
    if (events) dealHitPoint(this, conf, events);
    if (at === 1) this.addSkillBuff(conf, false);
    if (isLast) this.onLastHitPoint(conf, false);
  }

  private onFirstHitPoint(conf: SkillConf) {
    const { info, _entity: entity, data } = this, { _skillType: skillType, ackType } = conf;
    info.clearPassiveVars(OF_CAST);
    entity.triggerPassive(Trigger.CAST, { skillType, targets: data.beHitEntitys, ackType });
    const heals = dealHeal(this, conf);
    if (conf.row.conf.IsHeal === 1) entity.triggerPassive(Trigger.HEAL_SKILL, { skillType, heals });
    if (skillType === SkillType.NORMAL) this.playSound(conf);
    dealFx(this, conf);
  }

  private onLastHitPoint(conf: SkillConf, isAll: boolean) {
    const { info, _entity: entity, battle } = this, { row: { id }, _skillType: skillType } = conf;
    this.addSkillBuff(conf, true, isAll);
    if (info.getPassiveVar(Var.AGAIN).v1?.[0] === id) info.clearPassiveVar(Var.AGAIN);
    entity.triggerPassive(Trigger.SKILL_END, { skillType });
    battle.port.log(0, info._logName, id, this._oneSkillHurt);
    if (info._isElf) battle.port.onRunElfSkill(entity, false, id);
    if (!info._isMagic) return;
    battle.port.onRunMagicSkill(entity, false, id);
    battle.record.setActDataMagicEff(info._isMonster, false);
  }

  /** Gives the buffs of the first or the last hit point, or all. */
  private addSkillBuff({ row: { buffs } }: SkillConf, atLast: boolean, isAll = false) {
    const { battle, _entity: entity } = this;
    for (const slot of buffs) {
      if (!isAll && slot.atLast !== atLast) continue;
      for (const { buff } of battle.entityMgr.targets.byType(entity, slot.target)) {
        if (slot.chance * 0.01 >= battle.random.next()) buff.addBuff(entity, slot.id);
      }
    }
  }

  /** A projectile has arrived: it is a whole hit point, and the first one the first and the last. */
  onTrajeFinish(targets: readonly BaseEntity[], skillId: number, isFirst: boolean, index: number): void {
    const conf = this.data.getConf(skillId), events = conf?.row.hits[index + 1], { battle } = this;
    if (!conf || !events || battle.isRecordFight || battle.isFinish) return;
    if (isFirst) this.onFirstHitPoint(conf);
    dealHitPoint(this, conf, events, targets);
    if (isFirst) this.onLastHitPoint(conf, true);
  }

  // The end of a cast

  onAckActionComplete(): void {
    this.onActionComplete();
  }

  onSkillActionComplete(): void {
    this.onActionComplete();
  }

  onRageSkillActionComplete(): void {
    if (this.battle.isRecordFight) return;
    this.onWindupFinish();
    this.onActionComplete();
  }

  private onActionComplete() {
    if (this.battle.isRecordFight) return;
    this.endSkill();
    this.waitSkillCD();
    this._entity.onUnableStateFinish();
  }

  private endSkill() {
    const { data, _entity: { buff } } = this;
    data.isRunning = false;
    for (const { info } of data.fxEntitys) info._fxBuffHurt = 0;
    buff.removeKeepupSkillBuff();
  }

  private waitSkillCD() {
    this._skillCD = (this.data.current?.row.conf.AttBlank ?? 0) / this.info.getActionSpeed();
  }

  /** Ends the running skill if it can be interrupted; true when it was. */
  interrCurSkill(): boolean {
    const { _entity: entity, battle } = this;
    if (!this.IsRunSkill() || !this.IsCanBreak()) return false;
    this.endSkill();
    this.waitSkillCD();
    this.onWindupFinish();
    battle.effectMgr.onInterrSkill(entity);
    if (!entity.isUnable()) entity.state?.changeState(State.STAND);
    return true;
  }

  /** His death begins: nothing runs any more, and nobody waits for him. */
  onEnterDie(): void {
    if (this.data.isRunning) this.endSkill();
    this.onWindupFinish();
  }

  // Time

  override update(ms: number): void {
    if (this._skillCD > 0) this._skillCD -= ms;
    if (!this._windupEvents.length || this.battle.entityMgr.isWinguping()) return;
    const due = this._windupEvents;
    this._windupEvents = [];
    for (const play of due) play();
  }

  override stop(): void {
    super.stop();
    this.battle.loop.removeTween(this.info);
  }
}

const MAGIC_SOUND = 106;

/** The state in which the body plays an action; 0 when it is none of a skill. */
function stateOf(action: string): number {
  if (FightConst.ACTION_ACK_SET.includes(action)) return State.ATTACK;
  if (FightConst.ACTION_SKILL_SET.includes(action)) return State.SKILL;
  return FightConst.ACTION_RAGE_SET.includes(action) ? State.RAGE : 0;
}
