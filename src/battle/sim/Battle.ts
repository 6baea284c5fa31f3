import { Random } from '../../engine/core/random';
import { type BattlePort, silent } from './BattlePort';
import { ComponentMgr } from './ComponentMgr';
import type { ComponentClass } from './component/Component';
import { componentsOf } from './componentSets';
import type { FightTeamData } from './data/FightTeamData';
import { EffectMgr } from './EffectMgr';
import { FightElfMgr } from './elf/FightElfMgr';
import type { BaseEntity } from './entity/BaseEntity';
import type { EntityInfo } from './entity/EntityInfo';
import { EntityMgr } from './entity/EntityMgr';
import { FightCamera } from './FightCamera';
import { FightConst } from './FightConst';
import { FightFloats } from './FightFloats';
import { FightLoop } from './FightLoop';
import { FightStat } from './FightStat';
import { FightType } from './fightTypes';
import { FightMagicMgr } from './magic/FightMagicMgr';
import { Trigger } from './passive/triggers';
import { FightRecord } from './record/FightRecord';

/** What a battle is besides its fighters. */
export interface BattleOptions {
  /** The chance of the battle: the same one gives the same battle. */
  random: Random;
  fightType?: number;
  /** Milliseconds until the time is over. */
  time?: number;
  /** Rage skills are cast by themselves. */
  isAuto?: boolean;
  /** What monsters gain for being hit is multiplied by this. */
  rageMulti?: number;
  /** The round of the idle battle. */
  idleRound?: number;
  /** A record drives the fighters: nobody decides, passives and buffs only show. */
  isRecordFight?: boolean;
  /** Without a time limit. */
  isEndless?: boolean;
  /** How often earlier waves have looked for their end. */
  checkEndCnt?: number;
  port?: BattlePort;
}

/** What players do. It happens at the beginning of the next step. */
export type Command =
  | { readonly do: 'rage'; readonly objectId: string }
  | { readonly do: 'auto'; readonly on: boolean }
  | { readonly do: 'pause' }
  | { readonly do: 'resume' };

/** After its outcome a battle looks for its end every 100 milliseconds, and so often at most. */
const CHECK_MS = 100;
const MOST_CHECKS = 50;
/** A battle without a time limit ends here: two hours. */
const MOST_STEPS = 432000;
/** Sets the stream of choices apart from that of rolls. */
const APART = 0x2545f491;

/**
 * One battle, or one wave of it, without a screen. Who drives it calls `step` as often as battle time shall pass: once
 * for each 1/60 s, more often to go faster, until `isEnd` to skip the rest. The same data, chance and commands give the
 * same record everywhere.
 *
 * A step runs: commands, what waits or moves, the decisions of all in the order of the entity list, the rage skills
 * that they parked, the other components class by class, the clock and the camera, spirits, magic wares, the record.
 *
 * Rules ask this object for all that is not a fighter. They tell the screen through `port` and get no answer.
 */
export class Battle {
  readonly port: BattlePort;
  /** Rolls: hits, crits, chances. */
  readonly random: Random;
  /** Choices: random targets, random buffs that leave. */
  readonly chance: Random;
  readonly fightType: number;
  readonly isIdleFight: boolean;
  readonly isRecordFight: boolean;
  readonly rageMulti: number;
  readonly idleRound: number;
  readonly allTime: number;
  readonly extraSkills: readonly number[];

  readonly loop = new FightLoop();
  readonly componentMgr = new ComponentMgr(this);
  readonly record = new FightRecord(this);
  readonly stat = new FightStat();
  readonly camera = new FightCamera(this);
  readonly floats = new FightFloats(this);
  readonly effectMgr = new EffectMgr(this);
  readonly entityMgr = new EntityMgr(this);
  readonly elfMgr = new FightElfMgr(this);
  readonly magicMgr = new FightMagicMgr(this);
  /** How many passives each event can raise: nobody is asked where there are none. */
  readonly passiveCount = new Uint16Array(64);

  isAuto: boolean;
  /** The outcome is known. */
  isFinish = false;
  /** All is over. */
  isEnd = false;
  /** 1 won, 0 lost. */
  result = 0;
  /** The battle clock: it stops only when a player pauses. */
  _duringTime = 0;
  /** Milliseconds left: they stop in every pause. */
  _realTime: number;
  /** Steps that have run. */
  steps = 0;
  checkEndCnt: number;
  /** Damage to those who cannot lose hit points, and to all enemies. */
  _bossAllHurt = 0;
  _enemyAllHurt = 0;
  /** The battle stands still for all but those who wind up a rage skill. */
  isPause = false;
  isManualPause = false;

  private readonly isTimed: boolean;
  private commands: Command[] = [];
  private later: (() => void)[] = [];
  private checkTime = 0;

  constructor(data: FightTeamData, options: BattleOptions) {
    const { random, fightType = 0 } = options;
    if (!FightConst.FIGHT_ARGS.length) FightConst.init();
    this.port = options.port ?? silent;
    this.random = random;
    this.chance = new Random(random.state === null ? null : random.state ^ APART);
    this.fightType = fightType;
    this.isIdleFight = fightType === FightType.IDLE;
    this.isRecordFight = !!options.isRecordFight;
    this.isTimed = !this.isIdleFight && !this.isRecordFight && !options.isEndless && fightType !== FightType.DRAMA;
    this.isAuto = options.isAuto ?? true;
    this.rageMulti = options.rageMulti || 1;
    this.idleRound = options.idleRound ?? 0;
    this.checkEndCnt = options.checkEndCnt ?? 0;
    this.allTime = this._realTime = options.time || FightConst.FIGHT_ARGS[2]!;
    this.extraSkills = data.extraList ?? [];

    this.entityMgr.init(data.teamA, data.teamB, data.assistA, data.assistB);
    for (const assist of [...this.entityMgr.getAssistData(false), ...this.entityMgr.getAssistData(true)]) {
      assist._isHidden = true;
    }
    if (!this.isIdleFight) {
      this.elfMgr.init(data.ownElfs, data.enemyElfs, data.fpA >= data.fpB);
      this.magicMgr.init(data.ownMagics, data.enemyMagics);
    }
    if (!this.isRecordFight) this.record.init(data);
    this.stat.init(data);
  }

  /** The classes that a fighter is made of. */
  componentsOf(entity: BaseEntity): readonly ComponentClass[] {
    return componentsOf(this, entity.isVirtual);
  }

  // The start

  /** All stand at their places at once. On the screen they walk there first. */
  onEntrance(): void {
    for (const entity of this.entityMgr.getAllEntitys()) {
      const { info } = entity;
      entity.initPos();
      if (!info._isBoss) entity._x += info._isMonster ? -FightConst.ENTER_DISTANCE : FightConst.ENTER_DISTANCE;
    }
  }

  runFight(): void {
    const { entityMgr, elfMgr, magicMgr, loop } = this;
    this.record.onRunFight();
    loop.add(this.tick, this);
    this.componentMgr.start();
    this.port.onRunFight();
    entityMgr.initPassiveSkill();
    elfMgr.initPassiveSkill();
    magicMgr.initPassiveSkill();
    entityMgr.onRunFight();
    elfMgr.onRunFight();
    magicMgr.onRunFight();
    loop.add(elfMgr.tick, elfMgr);
    loop.add(magicMgr.tick, magicMgr);
  }

  /** Plays the whole battle, or what is left of it. */
  play(): void {
    while (!this.isEnd && this.steps < MOST_STEPS) this.step();
  }

  // A step

  step(): void {
    if (this.isEnd) return;
    if (this.commands.length) this.obey();
    if (this.isManualPause) return;
    const ms = FightConst.FRAME_INTERVAL;
    this.steps++;
    this.loop.stepTweens(ms);
    if (this.later.length) this.runLater();
    this.componentMgr.update(ms);
    this.loop.stepFrames(ms);
    if (this.isFinish) this.awaitEnd(ms);
    this.record.onEventFrame();
  }

  /** Calls a function in the next step. */
  nextStep(fn: () => void): void {
    this.later.push(fn);
  }

  private runLater() {
    const due = this.later;
    this.later = [];
    for (const fn of due) fn();
  }

  /** What a player does. */
  command(command: Command): void {
    this.commands.push(command);
  }

  private obey() {
    const { commands } = this;
    this.commands = [];
    for (const command of commands) {
      if (command.do === 'pause') this.isManualPause = true;
      else if (command.do === 'resume') this.isManualPause = false;
      else if (command.do === 'rage') this.entityMgr.getEntityByObjID(command.objectId)?.ai?.manualRunRageSkill();
      else {
        this.isAuto = command.on;
        this.record.setActDataAuto(command.on);
      }
    }
  }

  private tick(ms: number) {
    const isBeaten = this.entityMgr.isOneSideAllDie();
    if (this.isTimed && this._realTime <= 0 && !isBeaten) {
      this.port.log(78);
      return this.onFightFinish(this.fightType === FightType.SURVIVE ? 1 : 0);
    }
    if (!this.isPause && !isBeaten) {
      const seconds = Math.floor(this._realTime / 1000);
      this._realTime = Math.max(0, this._realTime - ms);
      const left = Math.floor(this._realTime / 1000);
      if (left !== seconds) this.record.setActDataTime(left);
    }
    this._duringTime += ms;
    if (!this.isPause && !this.isIdleFight && this.fightType !== FightType.FIXED) {
      this.camera.scorllMap(this.entityMgr.getMidXAndUpdatePos(), ms);
    }
  }

  // Pauses and wind-ups

  /** All stand still while somebody winds up a rage skill. A player's own pause is a command. */
  pauseFight(): void {
    this.isPause = true;
    this.entityMgr.pause();
    this.record.setActDataPause(true);
    this.port.onPause(true);
  }

  resumeFight(): void {
    this.isPause = false;
    this.entityMgr.resume();
    this.record.setActDataPause(false);
    this.port.onPause(false);
  }

  /** The field goes dark around somebody, or light again. */
  onWinupAction(on: boolean, entity: BaseEntity, hide: boolean): void {
    const { info } = entity;
    this.record.setActDataMask(on, info._objectId, hide);
    this.port.onWinupAction(on, entity, hide);
    const shadow = info._twinSign === 1 && this.entityMgr.getTwin(info._objectId, true);
    if (shadow) this.onWinupAction(on, shadow, hide);
  }

  // Deaths and the end

  /** A fighter begins to die. */
  onEntityDie(entity: BaseEntity): void {
    this.port.onEntityDie(entity);
    entity.triggerPassive(Trigger.DIE);
    for (const one of this.entityMgr.getAllEntitysIncludeAssist()) one.buff.removeBuffWithOrigDie(entity);
    entity.skill.onEnterDie();
    entity.buff.onEnterDie();
    this.entityMgr.onEnterDie(entity);
  }

  onDamageChange(_info: EntityInfo, amount: number): void {
    this._bossAllHurt += amount;
    this.port.onDamageChange(this._bossAllHurt);
    this.record.setBossHurt(this._bossAllHurt);
  }

  onEnemyDamage(info: EntityInfo, amount: number): void {
    if (this.fightType !== FightType.TOTAL_HURT || !info._isMonster) return;
    this._enemyAllHurt += amount;
    this.port.onEnemyDamage(this._enemyAllHurt);
    this.record.setEnemyHurt(this._enemyAllHurt);
  }

  /** The outcome is known: 1 won, 0 lost. Skills that run still come to their end. */
  onFightFinish(result: number): void {
    if (this.isFinish) return;
    this.isFinish = true;
    this.result = result;
    this.record.setActDataEnd(0);
    this.port.log(79);
    const { loop } = this;
    loop.remove(this.tick, this);
    loop.remove(this.elfMgr.tick, this.elfMgr);
    loop.remove(this.magicMgr.tick, this.magicMgr);
    this.componentMgr.removeTick();
    this.port.onFightFinish(result);
  }

  private awaitEnd(ms: number) {
    this.checkTime += ms;
    if (this.checkTime < CHECK_MS) return;
    this.checkTime = 0;
    if (++this.checkEndCnt < MOST_CHECKS && this.entityMgr.isSomeOneRunSkill()) return;
    this.record.setActDataEnd(1);
    this.port.log(80);
    this.isEnd = true;
    this.port.onEnd(this.result);
  }

  /** Ends the battle where it stands, and lets go of all. Nothing acts any more. */
  stop(): void {
    this.isFinish = this.isEnd = true;
    this.loop.clear();
    this.entityMgr.clearAllEntity();
    this.elfMgr.clearAllElf();
    this.magicMgr.clearAllMagic();
  }

  /** A line for the developers. */
  trace(text: string): void {
    this.port.log(0, text);
  }
}
