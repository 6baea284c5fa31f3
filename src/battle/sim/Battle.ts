import { Random } from '../../engine/core/random';
import { type BattlePort, silent } from './BattlePort';
import { ComponentMgr } from './ComponentMgr';
import type { ComponentClass } from './component/Component';
import { componentsOf } from './componentSets';
import { Message, State } from './component/StateMachineComponent';
import type { FightEntityData, FightTeamData } from './data/FightTeamData';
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
import { FightType, isEndless } from './fightTypes';
import { FightMagicMgr } from './magic/FightMagicMgr';
import { Trigger } from './passive/triggers';
import { FightRecord } from './record/FightRecord';
import { TestConfig } from './TestConfig';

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
  /** A rule of the mode that ends the battle before a side has fallen. */
  goal?: Goal;
  port?: BattlePort;
}

/** Asked in each step: the outcome that is reached, or nothing. Who fights the battle again asks the same one. */
export type Goal = (battle: Battle) => number | undefined;

/** What players do. It happens at the beginning of the next step. */
export type Command =
  | { readonly do: 'rage'; readonly objectId: string }
  | { readonly do: 'auto'; readonly on: boolean }
  | { readonly do: 'pause' }
  | { readonly do: 'resume' };

/** A command, and how many steps of the battle had run before it. */
export type Order = readonly [steps: number, command: Command];

/** After its outcome a battle looks for its end every 100 milliseconds, and so often at most. */
const CHECK_MS = 100;
const MOST_CHECKS = 50;
/** A battle without a time limit ends here: two hours. */
const MOST_STEPS = 432000;
/** So long the fighters walk onto the field. */
const WALK_MS = 1000;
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
  readonly mapId: string;
  idleRound: number;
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
  /** The fighters stand at their places and fight. */
  isRunning = false;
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
  /** Steps that have run since the battle began. */
  steps = 0;
  /** What players did. The same orders make the same battle again. */
  readonly orders: Order[] = [];
  /** How often it has looked for its end; a later wave begins with the count of the one before. */
  checkEndCnt = 0;
  /** Damage to those who cannot lose hit points, and to all enemies. */
  _bossAllHurt = 0;
  _enemyAllHurt = 0;
  /** A replay says here what happens in each step. With false the battle stands still. */
  onStep: (() => boolean) | null = null;
  /** The battle stands still for all but those who wind up a rage skill. */
  isPause = false;
  isManualPause = false;

  private readonly isTimed: boolean;
  private commands: Command[] = [];
  private later: (() => void)[] = [];
  private checkTime = 0;
  /** The next step begins with it: what started in the middle of one would run a step late. */
  private begins: (() => void) | null = null;

  constructor(readonly data: FightTeamData, private readonly options: BattleOptions) {
    const { random, fightType = 0 } = options, { isTest, time: testTime, extraBuffSkll } = TestConfig;
    if (!FightConst.FIGHT_ARGS.length) FightConst.init();
    this.port = options.port ?? silent;
    this.random = random;
    this.chance = new Random(random.state === null ? null : random.state ^ APART);
    this.fightType = fightType;
    this.isIdleFight = fightType === FightType.IDLE;
    this.isRecordFight = !!options.isRecordFight;
    this.isTimed = !this.isIdleFight && !this.isRecordFight && fightType !== FightType.DRAMA && !(isTest && !testTime);
    this.isAuto = options.isAuto ?? true;
    this.rageMulti = options.rageMulti || 1;
    this.mapId = data.mapId;
    this.idleRound = options.idleRound ?? 0;
    this.allTime = this._realTime = isTest ? 1000 * testTime : options.time || FightConst.FIGHT_ARGS[2]!;
    this.extraSkills = [...(data.extraList ?? []), ...(isTest ? extraBuffSkll : [])];

    this.entityMgr.init(data.teamA, data.teamB, data.assistA, data.assistB);
    for (const assist of [...this.entityMgr.getAssistData(false), ...this.entityMgr.getAssistData(true)]) {
      assist._isHidden = true;
    }
    if (!this.isIdleFight) {
      // A replay gives the soul fire of equal powers to the other side.
      const isOwnStronger = this.isRecordFight ? data.fpA > data.fpB : data.fpA >= data.fpB;
      this.elfMgr.init(data.ownElfs, data.enemyElfs, isOwnStronger);
      this.magicMgr.init(data.ownMagics, data.enemyMagics);
    }
    // The idle battle never ends, and nobody reads its record.
    if (!this.isRecordFight && !this.isIdleFight) this.record.init(data);
    this.stat.init(data);
  }

  /** The classes that a fighter is made of. */
  componentsOf(entity: BaseEntity): readonly ComponentClass[] {
    return componentsOf(this, entity.isVirtual);
  }

  // The start

  /**
   * Brings all to their places: at once when it is skipped, else they walk there, in steps like those of the battle,
   * and `then` is called. Both ways lead to the same battle.
   */
  onEntrance(isSkipped = true, then?: () => void): void {
    this.loop.removeTween(this);
    for (const entity of this.entityMgr.getAllEntitys()) {
      const { info: { _isMonster: isB }, move, state } = entity;
      move?.stop();
      move?.endMove();
      entity.initPos();
      if (!this.walksIn(entity)) continue;
      const to = entity._x + (isB ? -FightConst.ENTER_DISTANCE : FightConst.ENTER_DISTANCE);
      // In the opening story only the heroes walk.
      if (isSkipped || (isB && this.fightType === FightType.DRAMA)) entity._x = to;
      else this.walk(entity, to, entity._y, WALK_MS);
      if (isSkipped && state?.current === State.MOVE) state.changeState(State.STAND);
    }
    if (then) this.loop.getTween(this).wait(WALK_MS).call(() => (this.begins = then));
  }

  private walksIn({ info }: BaseEntity) {
    return !info._isBoss && !this.isIdleFight && !isEndless(this.fightType);
  }

  private walk(entity: BaseEntity, x: number, y: number, ms: number) {
    const { move, state, body } = entity;
    if (x !== entity._x) body!.setDBFlip(x < entity._x);
    move!.setMoveSpeed((x - entity._x) / ms, (y - entity._y) / ms);
    move!.setMove2Pos(x, y);
    move!.startMove();
    state!.changeState(State.MOVE);
    this.loop.getTween(move!).wait(ms).call(() => {
      move!.endMove();
      // He may have been knocked back meanwhile.
      if (state!.current === State.MOVE) state!.changeState(State.STAND);
    });
  }

  /** The heroes walk one screen on, to these places by position. */
  moveToPos(places: readonly { x: number; y: number }[], ms: number): void {
    for (const entity of this.entityMgr.getOneSideList(false)) {
      const { info, skill, state } = entity, { x, y } = places[info._posId - 1]!;
      if (info._isDied) continue;
      state!.handlerMsg(Message.MOVED);
      skill.interrCurSkill();
      this.walk(entity, x + info._twinOffx + this.camera.x + FightConst.STAGE_WIDTH, y, ms);
    }
  }

  /** The idle battle goes on: its next enemies wait one screen further. */
  nextRound(records: readonly FightEntityData[], ms: number): void {
    const { camera } = this;
    this.moveToPos(FightConst.IDLE_A_POS, ms);
    this.idleRound++;
    this.entityMgr.initNextFight(records);
    this.loop.getTween(camera).to({ place: camera.x + FightConst.STAGE_WIDTH }, ms);
  }

  runFight(): void {
    const { entityMgr, elfMgr, magicMgr, loop } = this;
    this.isRunning = true;
    this.steps = 0;
    // Who repeats the battle begins here: of what was ordered on the way, only this is left.
    if (this.orders.length) this.orders.splice(0, Infinity, [0, { do: 'auto', on: this.isAuto }]);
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

  /** Plays the whole battle, or what is left of it; or only until so many steps have run. It ends a player's pause. */
  play(steps = MOST_STEPS): void {
    const most = Math.min(steps, MOST_STEPS);
    // One that was ordered just now too.
    if (!this.isEnd) this.obey();
    this.isManualPause = false;
    while (this.steps < most && this.step());
  }

  // A step

  /** Lets a step pass; false where the battle stands still. */
  step(): boolean {
    if (this.isEnd) return false;
    if (this.commands.length) this.obey();
    if (this.isManualPause) return false;
    const ms = FightConst.FRAME_INTERVAL, { begins } = this;
    if (begins) {
      this.begins = null;
      begins();
    }
    if (this.onStep?.() === false) return false;
    this.loop.stepTweens(ms);
    if (this.later.length) this.runLater();
    this.componentMgr.update(ms);
    this.loop.stepFrames(ms);
    if (this.isFinish) this.awaitEnd(ms);
    if (this.isRunning) this.record.onEventFrame();
    this.steps++;
    return true;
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
      this.orders.push([this.steps, command]);
      if (command.do === 'pause') this.isManualPause = true;
      else if (command.do === 'resume') this.isManualPause = false;
      else if (command.do === 'rage') this.runRage(command.objectId);
      else {
        this.isAuto = command.on;
        this.record.setActDataAuto(command.on);
      }
    }
  }

  private runRage(objectId: string) {
    const fighter = this.entityMgr.getOneSide(false).find(({ info }) => info._objectId === objectId);
    fighter?.ai?.manualRunRageSkill();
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
    const reached = isBeaten ? undefined : this.options.goal?.(this);
    if (reached !== undefined) return this.onFightFinish(reached);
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
    if (!entity.info._isDied) return; // a passive has saved him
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
    if (this.isIdleFight) return this.port.onFightFinish(result);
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
