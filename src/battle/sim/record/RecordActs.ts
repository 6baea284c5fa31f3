/*
 * Carries out recorded actions on a live battle. `run` takes one action, finds the method for its
 * code in a table and passes the remaining values by position, so the order in which the recorder
 * wrote them is the order of the parameters. Most methods first turn a key into an entity and stop
 * quietly when there is none. Then they either change the entity and the managers of the battle,
 * or tell `battle.port` what to show or play. The only thing remembered from one action to the
 * next is `isDecided`, which an END action sets and `onCommandSTATE` reads.
 */
import type { Battle } from '../Battle';
import { State } from '../component/StateMachineComponent';
import { ShowKind } from '../EffectMgr';
import { Attr } from '../attributes';
import type { BaseEntity } from '../entity/BaseEntity';
import { SkillType } from '../entity/EntityInfo';
import { SkillConfig, SNo } from '../rows/SkillConfig';
import { skillRows } from '../rows/SkillRow';
import { type ActType, eActType } from './eActType';
import type { Act } from './FrameRecord';

const OUTCOME = 0;
/** A change of the body that turns it. */
const FLIP = 1;
/**
 * States that `onCommandSTATE` lets run to their end once the outcome is known.
 */
const ACTING: readonly number[] = [State.ATTACK, State.SKILL, State.RAGE];

/**
 * The union of the method names that begin with `onCom`, so the table below cannot hold a misspelt
 * name, nor `run` or `getEntityByObjId`. A new handler needs that prefix to be accepted.
 */
type Handler = {
  [K in keyof RecordActs]: K extends `onCom${string}` ? K : never;
}[keyof RecordActs];

/** Who does what; the other actions only tell what has led to these. */
const handlers: Partial<Record<ActType, Handler>> = {
  [eActType.STATE]: 'onCommandSTATE',
  [eActType.MOVE]: 'onCommandMOVE',
  [eActType.HP]: 'onCommandHP',
  [eActType.RAGE]: 'onCommandRAGE',
  [eActType.PAUSE]: 'onCommandPAUSE',
  [eActType.MASK]: 'onCommandMASK',
  [eActType.FLOWHP]: 'onCommandFLOWHP',
  [eActType.FLOWMSG]: 'onCommandFLOWMSG',
  [eActType.FSHAKE]: 'onCommandFSHAKE',
  [eActType.SKILL]: 'onCommandSKILL',
  [eActType.SHAKE]: 'onCommandSHAKE',
  [eActType.BODY]: 'onCommandBody',
  [eActType.STOP]: 'onCommandStop',
  [eActType.END]: 'onCommandEnd',
  [eActType.SOUND]: 'onCommandSound',
  [eActType.VOICE]: 'onCommandVoice',
  [eActType.RELIVE]: 'onCommandRelive',
  [eActType.ASSIST]: 'onCommandAssist',
  [eActType.TIME]: 'onCommandTime',
  [eActType.JUMP]: 'onCommonandJump',
  [eActType.SPEED]: 'onCommonandSpeed',
  [eActType.AUTO]: 'onCommandAuto',
  [eActType.EFF_MAGIC]: 'onCommandlMagicEff',
  [eActType.BOSS_HURT]: 'onCommandlBossHurt',
  [eActType.ALL_HURT]: 'onCommandlAllHurt',
  [eActType.EFF_SKILL]: 'onCommandEffect',
  [eActType.EFF_COMMON]: 'onCommandSngleEffect',
  [eActType.EFF_BUFF]: 'onCommandBuffEffect',
  [eActType.ATTRIBUTE]: 'onCommandAttriBute',
  [eActType.BUFFEff]: 'onCommandBuffEffectVisible',
  [eActType.BUFFLIST]: 'onCommandlBuffIdList',
  [eActType.ELFFIR]: 'onCommandElfFire',
};

/** Does in a battle what its record tells. An action that names nobody of this battle does nothing. */
export class RecordActs {
  /** The outcome is known. */
  isDecided = false;

  constructor(private readonly battle: Battle) {}

  /**
   * Codes without a handler (BUFF, GODRAGE, HITPOINT, FLYUP, MAGICFIRE) fall through without
   * effect. The cast drops the parameter types: the compiler will not notice when a handler and
   * the recorder disagree about the order of values.
   */
  run([code, ...values]: Act): void {
    const name = handlers[code];
    if (name) (this[name] as (...values: any[]) => void)(...values);
  }

  /** A fighter, alive or dead. */
  private fighter(key: string): BaseEntity | undefined {
    // The key is looked up just as it stands in the action; `s2lMap` is not consulted here.
    return this.battle.entityMgr.getEntityByObjID(key);
  }

  /** Anybody: magic wares and spirits too. */
  getEntityByObjId(key: string): BaseEntity | undefined {
    // The first match wins: fighters, then magic wares, then spirits.
    const { magicMgr, elfMgr } = this.battle;
    return this.fighter(key) ?? magicMgr.getMagicByObjId(key) ?? elfMgr.getElfByObjId(key);
  }

  // What fighters do

  onCommandSTATE(key: string, state: number, args?: readonly unknown[] | null): void {
    const machine = this.fighter(key)?.state;
    // From the outcome on, records have no times: who still acts comes to his end by himself.
    if (this.isDecided && state === State.STAND && machine && ACTING.includes(machine.current)) return;
    // The recorder leaves out an empty argument list and a reader may meet null, so both become an
    // empty list here.
    machine?.changeState(state, args ?? [], true);
  }

  /**
   * The recorder has rounded both values down, so 103.7 arrives as 103. They are set directly,
   * without passing through a walking state.
   */
  onCommandMOVE(key: string, x: number, y: number): void {
    const entity = this.fighter(key);
    if (!entity) return;
    entity._x = x;
    // `_ry` has to follow `_y`, or the two would differ after a recorded move.
    entity._y = entity._ry = y;
  }

  /**
   * Both must be found; a jump at an unknown target is left out altogether.
   */
  onCommonandJump(key: string, target: string, args: readonly number[]): void {
    const to = this.fighter(target);
    if (to) this.fighter(key)?.fxJump(args, to);
  }

  /**
   * Other kinds are ignored. Like `onCommandStop`, it takes for granted that a fighter who can be
   * found has his body already.
   */
  onCommandBody(key: string, kind: number, value: boolean): void {
    if (kind === FLIP) this.fighter(key)?.body!.setDBFlip(value);
  }

  onCommandStop(key: string, action: string): void {
    this.fighter(key)?.body!.gotoAndStop(action);
  }

  /**
   * Wares and spirits cast too, hence the wider lookup. The skill is set before the port hears of
   * it, and only the rage skill of one who is no monster is announced.
   */
  onCommandSKILL(key: string, skillId: number, skillType: number): void {
    const entity = this.getEntityByObjId(key);
    entity?.skill.setSkillConf(skillId, skillType);
    if (entity && skillType === SkillType.RAGE && !entity.info._isMonster) this.battle.port.onRunRageSkill(entity);
  }

  onCommandRelive(key: string, reliver: string, hp1: number, hp2: number): void {
    // When the reliver is not found among the fighters, his key is passed on in place of an object
    // id.
    const entity = this.fighter(key), by = this.fighter(reliver);
    // The second body of a twin has come back with the first one, but may also come back alone.
    if (entity?.info._isDied) this.battle.entityMgr.onEntityRelive(entity, hp1, hp2, by?.info._objectId ?? reliver);
  }

  /**
   * The fighter must also be in the assist list of the side named; a key of anybody else changes
   * nothing.
   */
  onCommandAssist(isSideB: boolean, posId: number, key: string): void {
    const { entityMgr } = this.battle, assist = this.fighter(key);
    if (assist && entityMgr.getAssistData(isSideB).includes(assist)) entityMgr.onAssistJoin(assist, isSideB, posId);
  }

  // Their numbers

  onCommandHP(key: string, hp: number, shield: number, maxHp?: number | null): void {
    const info = this.fighter(key)?.info;
    // The new maximum is in place before `setHP` runs. Zero, null or a missing value keeps the old
    // one: 'a10', 5, 0, null sets 5 HP and no shield and leaves the maximum alone.
    if (maxHp) info?.setAttribute_f(Attr.MaxHp, maxHp);
    info?.setHP(hp, shield);
  }

  /** The change as it was asked for: it is not multiplied again. */
  onCommandRAGE(key: string, change: number): void {
    this.getEntityByObjId(key)?.info.onRageChange(change);
  }

  onCommonandSpeed(key: string, haste: number): void {
    this.fighter(key)?.info.setActionSpeed(haste);
  }

  /**
   * The value goes through both setters, whereas `onCommandHP` sets the maximum through
   * `setAttribute_f` alone.
   */
  onCommandAttriBute(key: string, index: number, value: number): void {
    const info = this.fighter(key)?.info;
    info?.setAttribute(index, value);
    info?.setAttribute_f(index, value);
  }

  onCommandlBuffIdList(key: string, ids: readonly number[]): void {
    this.getEntityByObjId(key)?.buff.setAllBuffId(ids);
  }

  /** Soul fire that a passive has given. Casts and refills go by themselves. */
  onCommandElfFire(isSideB: boolean, change: number): void {
    this.battle.elfMgr.changeSoulFire(isSideB, change);
  }

  // The whole field

  onCommandPAUSE(isPaused: boolean): void {
    if (isPaused) this.battle.pauseFight();
    else this.battle.resumeFight();
  }

  /**
   * Acts only on a change: when the fighter's windup flag already equals `on`, `setWindup` is not
   * called again.
   */
  onCommandFSHAKE(key: string, on: boolean): void {
    const info = this.fighter(key)?.info;
    if (info && info._isWindup !== on) this.battle.entityMgr.setWindup(info, on);
  }

  onCommandMASK(on: boolean, key: string, hide: boolean): void {
    const entity = this.fighter(key);
    if (entity) this.battle.port.onWinupAction(on, entity, hide);
  }

  onCommandSHAKE(kind: number): void {
    this.battle.port.setShakeType(kind);
  }

  /**
   * The record knows whole seconds only, so the clock is corrected just when its own second
   * differs. At 12700 ms a recorded 12 changes nothing, while 13 sets 13000. Without the test,
   * that 12 would throw the clock back to 12000.
   */
  onCommandTime(seconds: number): void {
    const { battle } = this;
    if (Math.floor(battle._realTime / 1000) !== seconds) battle._realTime = 1000 * seconds;
  }

  onCommandAuto(on: boolean): void {
    this.battle.isAuto = on;
  }

  /**
   * Other stages do nothing here. Nothing in this class sets the flag back, so a replay from the
   * start needs a new instance.
   */
  onCommandEnd(stage: number): void {
    if (stage === OUTCOME) this.isDecided = true;
  }

  onCommandlBossHurt(total: number): void {
    this.battle.port.onDamageChange(total);
  }

  /**
   * Kind 1 is what `setEnemyHurt` writes; other kinds are ignored.
   */
  onCommandlAllHurt(kind: number, total: number): void {
    if (kind === 1) this.battle.port.onEnemyDamage(total);
  }

  /**
   * A side without a main ware shows nothing. A ware without rage skills is announced with skill
   * id 0.
   */
  onCommandlMagicEff(isSideB: boolean, isStarted: boolean): void {
    const ware = this.battle.magicMgr.getMainMagic(isSideB);
    if (ware) this.battle.port.onRunMagicSkill(ware, isStarted, ware.info._rageSkillIds[0] ?? 0);
  }

  // What floats up, and what is heard

  onCommandFLOWHP(
    _isFlipped: boolean, isInterval: boolean, isCrit: boolean, isParry: boolean, value: number, key: string,
    isMagic: boolean, isElf: boolean, isShared: boolean,
  ): void {
    // Only the floating number: the HP themselves change through `onCommandHP`. The first value is
    // taken just to keep the others in their places.
    const entity = this.fighter(key);
    if (entity) this.battle.port.floatHPMsg(entity, value, { isInterval, isCrit, isParry, isMagic, isElf, isShared });
  }

  onCommandFLOWMSG(kind: number, value: number, key: string): void {
    const entity = this.fighter(key);
    if (entity) this.battle.port.floatFontMsg(kind, entity, value);
  }

  /** The record names a figure; whoever has it is heard. */
  onCommandSound(model: number, fashionNo: number, skillType: number): void {
    // The model id is made a number first because the comparison is strict: '1001' would not equal
    // 1001. If several entities share the figure, the first in the list plays the sound.
    const isHis = ({ info }: BaseEntity) => Number(info._modelId) === model && info._fashionNo === fashionNo;
    const entity = this.battle.entityMgr.getAllEntitys().find(isHis);
    if (entity) this.battle.port.playSkillEffect(entity, skillType);
  }

  /**
   * The fighter is found by key alone, and monsters stay silent.
   */
  onCommandVoice(_model: number, _fashionNo: number, key: string): void {
    const entity = this.fighter(key);
    if (entity && !entity.info._isMonster) this.battle.port.playVoice(entity);
  }

  // Effects

  onCommandEffect(
    key: string, skillId: number, kind: number, index: number, targets: readonly string[], event: string, _extra: unknown,
    isRage: boolean,
  ): void {
    const actor = this.getEntityByObjId(key), row = skillRows.get(skillId);
    // The row is needed even when an event names the configuration itself.
    if (!actor || !row) return;
    const name = row.conf.ShowConf, ofFashion = SkillConfig.find(name + SNo(actor.info._fashionNo));
    // An event names its configuration outright. Otherwise the one for the actor's fashion comes
    // first, and the plain one is used where that fashion has none.
    const show = event ? SkillConfig.find(event) : (ofFashion ?? SkillConfig.find(name));
    const list = kind === ShowKind.HURT ? show?.hurt : kind === ShowKind.ATTACK ? show?.attack : show?.fxHurt;
    // Keys that name no fighter drop out of `struck`, so it may be shorter than `targets`. An
    // index beyond the list gives no effect, and nothing is played.
    const { effectMgr } = this.battle, effect = list?.[index], struck = targets.flatMap((one) => this.fighter(one) ?? []);
    // An event plays its whole list, without targets and as ATTACK, and disregards `index`;
    // without an event just the one effect at `index` is played.
    if (event) list?.forEach((one, i) => effectMgr.playEffetByJson(actor, one, [], skillId, ShowKind.ATTACK, i, isRage, event));
    else if (effect) effectMgr.playEffetByJson(actor, effect, struck, skillId, kind, index, isRage);
  }

  onCommandSngleEffect(key: string, name: string, kind: number): void {
    const entity = this.getEntityByObjId(key);
    if (entity && kind === 1) this.battle.port.playBombEffect(entity, name);
  }

  onCommandBuffEffect(
    key: string, buffId: number | null, name: string, count: number | null, isRemoved: boolean | null, isPassive: boolean | null,
    fashionNo: number | null, originator: string | null,
  ): void {
    // The order of the cases matters: passive, removed, counted, then plain. The values 'a10',
    // null, 'zengyi', null, null, true, null, 'a20' let the passive of a20 play 'zengyi' on a10. A
    // count of 0 or null falls through to the effect by name, and a missing buff id becomes 0.
    const target = this.getEntityByObjId(key), effects = target?.buff.effects;
    if (!target || !effects) return;
    if (isPassive) this.getEntityByObjId(originator ?? '')?.passive.playEffect(target, name);
    else if (isRemoved) effects.removeEffByName(name);
    else if (count) effects.playEffectNum(buffId ?? 0, count);
    else effects.playEffecByName(buffId ?? 0, name, fashionNo ?? 0);
  }

  onCommandBuffEffectVisible(key: string, buffId: number, isVisible: boolean): void {
    this.getEntityByObjId(key)?.buff.effects.setEffectVisible(buffId, isVisible);
  }
}
