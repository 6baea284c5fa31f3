import type { Battle } from '../Battle';
import { Float } from '../BattlePort';
import { Fx } from '../buff/fxTypes';
import type { AIComponent } from '../component/AIComponent';
import type { BodyComponent } from '../component/BodyComponent';
import type { Component, ComponentClass, Place } from '../component/Component';
import type { DBTimerComponent } from '../component/DBTimerComponent';
import type { MoveComponent } from '../component/MoveComponent';
import { State, type StateMachineComponent } from '../component/StateMachineComponent';
import type { BuffComponent } from '../buff/BuffComponent';
import { sineOut } from '../ease';
import { FightConst } from '../FightConst';
import { FightType, isEndless } from '../fightTypes';
import { Stat } from '../FightStat';
import type { PassiveFxComponent } from '../passive/PassiveFxComponent';
import { raise } from '../passive/raise';
import { type FactsOf, Trigger, type TriggerType } from '../passive/triggers';
import { roundUp } from '../roundUp';
import { Formula } from '../skill/Formula';
import type { SkillComponent } from '../skill/SkillComponent';
import { Conf } from '../../../framework/config/Conf';
import { EntityInfo, type FighterData } from './EntityInfo';

/** Where damage comes from. */
export const Hurt = { SKILL: 0, PASSIVE: 1, BUFF: 2 } as const;

/** How damage comes; what is left out is false or 0. */
export interface Blow {
  readonly isCrit?: boolean;
  readonly isInterval?: boolean;
  /** The direct hit of a skill. */
  readonly isSkillHit?: boolean;
  readonly skillType?: number;
  readonly isParry?: boolean;
  /** Passed on from a hit on somebody else: it is neither shared nor guarded. */
  readonly isBounce?: boolean;
  /** A part of a hit that several share. */
  readonly isShared?: boolean;
  /** It goes through all shields. */
  readonly noShield?: boolean;
}

/** How a change of hit points is shown. */
export interface HPChange {
  readonly isCrit?: boolean | undefined;
  readonly isInterval?: boolean | undefined;
  readonly isParry?: boolean | undefined;
  readonly isMagic?: boolean | undefined;
  readonly isElf?: boolean | undefined;
  readonly isShared?: boolean | undefined;
}

/** Whom a damage reached, and whether it killed him. */
export interface Struck {
  readonly beHit: BaseEntity;
  readonly isKill: boolean;
}

const plain: Blow = {};
/** `KILLED` is raised so long after `KILL`. */
const LATER = 10;

/**
 * A fighter: a hero, monster or assist on the field, or a spirit or magic ware beside it. Damage, healing and rage
 * reach him only through here.
 */
export class BaseEntity {
  readonly info: EntityInfo;
  /** Where he stands; the drawn y leaves the ground in jumps and knock-ups. */
  _x = 0;
  _y = 0;
  /** The y of his place on the ground: distances and drawing order go by it. */
  _ry = 0;
  /** Paused with the battle. */
  _isPause = false;
  _isSleep = false;
  /** Off the field: dead, or an assist that waits. */
  _isHidden = false;
  /** Taken out of the battle for good. */
  _isGone = false;

  // His components. A spirit or magic ware has only the last three.
  ai: AIComponent | null = null;
  state: StateMachineComponent | null = null;
  timer: DBTimerComponent | null = null;
  body: BodyComponent | null = null;
  move: MoveComponent | null = null;
  skill!: SkillComponent;
  passive!: PassiveFxComponent;
  buff!: BuffComponent;

  private readonly _components: Component[] = [];
  /** The only events that a twin's second body may raise. */
  private readonly _limTriggers: readonly number[] | undefined;

  constructor(readonly battle: Battle, record: FighterData) {
    this.info = new EntityInfo(this, record);
    const { info } = this;
    if (info._twinSign === 2) this._limTriggers = Conf.HeroTwin[info._heroId]?.Trigger;
    info.changeActionSpeed();
    if (this.isVirtual) {
      this._x = info._isMonster ? FightConst.STAGE_WIDTH : 0;
      this._y = this._ry = 400;
      info._isDBFilp = info._isMonster;
    } else this.initPos();
    for (const type of battle.componentsOf(this)) this.addComponent(type);
    for (const component of this._components) component.start();
  }

  /** A spirit or a magic ware: it has no body and is in no side. */
  get isVirtual(): boolean {
    return this.info._isElf || this.info._isMagic;
  }

  /** Puts him where he waits to walk in. */
  initPos(): void {
    const { info, battle } = this, { _isMonster: isB, _twinOffx: off } = info;
    const { fightType, idleRound: round, camera } = battle, width = FightConst.STAGE_WIDTH;
    const isIdle = fightType === FightType.IDLE;
    const places = isIdle
      ? (isB ? FightConst.IDLE_B_POS : FightConst.IDLE_A_POS)
      : (isB ? FightConst.B_POS : FightConst.A_POS);
    const { x, y } = places[info._posId - 1]!;
    if (isIdle) this._x = x + off + width * (isB ? round : Math.max(0, round - 1));
    else if (isEndless(fightType)) this._x = x + off + camera.x + (isB && round ? width : 0);
    else if (isB) this._x = x + camera.x + (info._isBoss ? 0 : FightConst.ENTER_DISTANCE + off);
    else this._x = x + camera.x + off - FightConst.ENTER_DISTANCE;
    this._y = this._ry = y;
  }

  // Components

  addComponent(type: ComponentClass): void {
    if (this[type.place]) return;
    const component = new type(this);
    (this as Record<Place, Component | null>)[type.place] = component;
    this._components.push(component);
    this.battle.componentMgr.addComponent(component, type.place);
  }

  removeComponent(place: 'ai'): void {
    const component = this[place];
    if (!component) return;
    this.battle.componentMgr.removeComponent(component, place);
    component.stop();
    this._components.splice(this._components.indexOf(component), 1);
    this[place] = null;
  }

  pause(): void {
    this._isPause = true;
    for (const component of this._components) {
      component._isRuning = false;
      component.pause();
    }
    this.battle.loop.pauseTween(this);
  }

  resume(): void {
    this._isPause = false;
    for (const component of this._components) {
      component._isRuning = true;
      component.resume();
    }
    this.battle.loop.resumeTween(this);
  }

  /** His death has played out: he leaves the field. */
  die(): void {
    this._isHidden = true;
    for (const component of this._components) component.onDie();
    this.battle.componentMgr.removeEntity(this);
  }

  /** Brings him back, with that many hit points; the manager does the rest. */
  relive(hp1: number, hp2: number, reliverId: string): void {
    const { info, battle } = this;
    const place = (info._isMonster ? FightConst.B_POS : FightConst.A_POS)[info._posId - 1]!;
    this._x = info._dieScreenX + battle.camera.x;
    this._y = this._ry = place.y;
    this._isHidden = false;
    for (const component of this._components) component.onRelive();
    battle.componentMgr.addEntity(this);
    this.body?.setDBFlip(info._isMonster);
    info._com._curHp = 0;
    info._isDied = false;
    battle.stat.statistics(this.onHPChange(hp1 + hp2), Stat.HEAL, reliverId);
    battle.loop.removeTween(this);
    this.state?.changeState(State.RELIVE);
  }

  /** Takes him out of the battle for good. */
  destroy(): void {
    if (this._isGone) return;
    this._isGone = true;
    this.battle.componentMgr.removeEntity(this);
    for (const component of this._components) component.stop();
    this.battle.loop.removeTween(this);
  }

  /** All his components, in the order in which they run. */
  get components(): readonly Component[] {
    return this._components;
  }

  // Hit points

  /** Changes the hit points, rounded away from 0. Answers the change, or 0 where it was refused. */
  onHPChange(delta: number, how: HPChange = plain): number {
    const { battle, info } = this;
    if (battle.isRecordFight || battle.isFinish || (battle.isIdleFight && !info._isMonster)) return 0;
    let change = delta < 0 ? -roundUp(-delta) : roundUp(delta);
    if (!change || info._isDied) return 0;
    if (change < 0) {
      if (this.buff.isSuperBuff()) {
        battle.floats.floatFontMsg(Float.ABSORBED, this, 0);
        return 0;
      }
      if (info._limitHurt > 0) change = Math.max(change, -info._limitHurt);
      if (info._buff64Cnt > 0) {
        this.buff.touchBuff64(-change);
        return 0;
      }
    }
    info.onHPChange(change);
    battle.floats.floatHPMsg(this, change, how);
    return change;
  }

  /** What is left of a damage behind all shields. */
  shieldDeduct(attacker: EntityInfo, damage: number): number {
    return this.buff.onDamage(this.info.checkShieldValue(damage), attacker);
  }

  /** Damage that others may share or take over. Answers all whom it reached, himself first. */
  reduceHPWithShare(attacker: EntityInfo, damage: number, kind: number, blow: Blow = plain): Struck[] {
    const { info, buff } = this;
    let part = damage, sharers: readonly BaseEntity[] = [this];
    if (!blow.isBounce) {
      if (info._shareHurtBuffCnt > 0) {
        sharers = buff.checkShareHurt();
        part /= sharers.length;
      }
      if (info.getBuffData(Fx.GUARD) > 0 && sharers.length === 1) part = buff.checkAllocHurt(attacker, part);
    }
    const own = blow.isBounce && blow.isSkillHit ? { ...blow, isSkillHit: false } : blow;
    if (sharers.length === 1) return [{ beHit: this, isKill: this.reduceHP(attacker, part, kind, own) }];
    const shared = { ...own, isCrit: false, isShared: true };
    return sharers.map((beHit) => {
      return { beHit, isKill: beHit.reduceHP(attacker, part, kind, beHit === this ? own : shared) };
    });
  }

  /** Damage that is his alone; true when it killed him. */
  reduceHP(attacker: EntityInfo, damage: number, _kind: number, blow: Blow = plain): boolean {
    const { info } = this, wasDead = info._com._curHp <= 0; // the two bodies of a twin share them
    const { _isMagic: isMagic, _isElf: isElf } = attacker;
    this.countHurt(attacker, roundUp(damage));
    const rest = blow.noShield ? damage : this.shieldDeduct(attacker, damage);
    this.onHPChange(-rest, {
      isCrit: blow.isCrit, isInterval: blow.isInterval, isParry: blow.isParry, isShared: blow.isShared, isMagic, isElf,
    });
    const curse = blow.isSkillHit ? info.getBuffData(Fx.CURSE) : 0;
    if (curse > 0) {
      const { isCrit, isInterval } = blow;
      this.countHurt(attacker, -this.onHPChange(-curse, { isCrit, isInterval, isMagic, isElf }));
    }
    if (wasDead || !info._isDied) return false;
    if (!attacker._owner._isGone) attacker._owner.onKill(this, blow);
    return true;
  }

  private countHurt(attacker: EntityInfo, damage: number) {
    this.battle.stat.statistics(damage, Stat.OUTPUT, attacker._objectId);
    this.battle.stat.statistics(damage, Stat.BE_HIT, this.info._objectId);
  }

  private onKill(target: BaseEntity, blow: Blow) {
    const { battle, info } = this;
    this.onRageChange(info._isMagic ? battle.magicMgr.getKillRage() : FightConst.KILL_RAGE_ADD, false);
    battle.floats.floatFontMsg(Float.KILL, this, 0);
    const facts = { skillType: blow.skillType ?? 0, target, isSkillHit: !!blow.isSkillHit };
    this.triggerPassive(Trigger.KILL, facts);
    battle.loop.getTween(this.passive).wait(LATER).call(() => this.triggerPassive(Trigger.KILLED, facts));
  }

  /** A heal as it is. */
  onHeal(healer: EntityInfo, amount: number, isCrit = false): void {
    this.battle.stat.statistics(this.onHPChange(amount, { isCrit }), Stat.HEAL, healer._objectId);
  }

  /** A heal with all that healer and healed add to it. */
  onHealEx(healer: EntityInfo, amount: number, isCrit = false): void {
    this.onHeal(healer, Formula.calcHealEx(healer, this.info, amount), isCrit);
  }

  // Rage

  /** Changes the rage unless buffs refuse it; true when they did not. */
  onRageChange(delta: number, isShown = true, ignoreImmunity = false, ownAction = false): boolean {
    const { info, battle, buff } = this;
    let change = Math.floor(delta);
    if (!change || info._isDied || battle.isFinish) return false;
    if (change > 0) {
      if (info._isBanRageBuff) return false;
      change -= buff.checkAvoidAddRage();
      if (change <= 0) return false;
    } else if (!ignoreImmunity && buff.checkAvoidSubmitRage()) {
      battle.floats.floatFontMsg(Float.RAGE_REFUSED, this, 0);
      return false;
    }
    if (isShown) battle.floats.floatFontMsg(Float.RAGE, this, change);
    info.onRageChange(change, ownAction);
    return true;
  }

  // What he can do now

  /** Whether he can be made to do something else; a skill that can be interrupted is, at once. */
  isCanAction(): boolean {
    if (!this.skill.IsRunSkill()) return !!this.state?.isCanBreak();
    return this.skill.interrCurSkill();
  }

  stopAction(): void {
    if (this.skill.IsRunSkill()) this.skill.interrCurSkill();
    else if (!this.isUnable()) this.state?.changeState(State.STAND);
  }

  isUnable(): boolean {
    return !this.state?.isCanBreak() || this.info._unableBuffCnt > 0;
  }

  stopMove(): void {
    if (this.state?.current === State.MOVE) this.state.changeState(State.STAND);
  }

  /** What had to wait for the end of an action comes now. */
  onUnableStateFinish(): void {
    const { info } = this;
    if (info._sleepBuffCnt > 0) this.setSleepState(true);
    const args = info._jumpArgs;
    if (!args) return;
    this.setJumpState(args);
    info._jumpArgs = null;
  }

  setSleepState(on: boolean): void {
    if (on === this._isSleep || (on && !this.isCanAction())) return;
    this._isSleep = on;
    this.battle.port.log(on ? 114 : 115, this.info._logName);
    if (on) this.body?.pause();
    else {
      this.body?.resume();
      this.state?.changeState(State.STAND);
    }
  }

  // Jumps

  /** Jumps beside a target: [distance, begin, end], in milliseconds from now. */
  fxJump(args: readonly number[], target: BaseEntity): void {
    const [distance = 0, begin = 0, end = 0] = args, { battle } = this;
    const side = (sign: number) => target._x + sign * distance * (target.info._isDBFilp ? 1 : -1);
    const isOut = side(1) < battle.camera.x || side(1) > battle.camera.x + FightConst.STAGE_WIDTH;
    const sign = isOut ? -1 : 1, x = side(sign), y = target._ry;
    battle.port.log(116, `${x}|${y}`);
    battle.loop.removeTween(this);
    battle.loop.getTween(this).wait(begin).to({ _x: x, _y: y }, end - begin, sineOut).call(() => {
      battle.port.log(117);
      this._x = side(sign);
      this._y = this._ry = target._ry;
      this.body?.setDBFlip(target._x < this._x);
    });
    battle.record.setActDataJump(this.info._objectId, target.info._objectId, args);
  }

  /** The jump of a passive: now, or when he can act again. */
  setJumpState(args: readonly number[]): void {
    const { info } = this;
    if (!this.isCanAction()) {
      info._jumpArgs = args;
      return;
    }
    const target = this.passive.getPassiveTarget(info._passive37Data!, info._passive37Param!)[0];
    if (target) this.state?.changeState(State.JUMP, [args[1], args[2], args[0], target.info._objectId]);
  }

  // Passives and death

  /** Raises an event on him; who hears it depends on its kind. */
  triggerPassive<T extends TriggerType>(type: T, ...facts: FactsOf<T>): void;
  triggerPassive(type: TriggerType, facts?: FactsOf<TriggerType>[0]): void {
    if (!this.battle.passiveCount[type]) return;
    if (this._limTriggers && !this._limTriggers.includes(type)) return;
    raise(type, this, facts);
  }

  /** Looks whether he is dead, and lets him die. A twin dies with its other body. */
  checkDie(): boolean {
    const { info, state } = this;
    info._isDied = info._com._curHp <= 0;
    if (!info._isDied) return false;
    if (state && state.current !== State.FLY && state.current !== State.DIE && !this._isPause) {
      state.handlerMsg(2);
      state.changeState(State.DIE);
    }
    return true;
  }
}
