import { Random } from '../../../engine/core/random';
import { Battle } from '../Battle';
import type { BattlePort } from '../BattlePort';
import { State } from '../component/StateMachineComponent';
import type { BaseEntity } from '../entity/BaseEntity';
import { FightConst } from '../FightConst';
import type { BattleRecord } from './FightRecord';
import { RecordActs } from './RecordActs';

/** Who watches a replay. */
export interface Watching {
  /** All frames that are there have played: are these all? While they are not, the battle stands still. */
  confirmRecordFinish(): boolean;
  /** The battle is over: 1 won, 0 lost. */
  onFightFinish(result: number): void;
}

/** So long the last falls and blows may take. */
const LONGEST_END = 2000;
const RESTING: readonly number[] = [State.STAND, State.MOVE];

const isThere = <T>(one: T | null): one is T => one !== null;
const isResting = ({ state }: BaseEntity) => RESTING.includes(state!.current);

/** Plays a record: tells the fighters of a battle in each step what they did in it. */
export class FightCommand {
  /** The battle that it plays. Whoever drives it drives the replay. */
  readonly battle: Battle;
  private readonly acts: RecordActs;
  /** The frame that comes next. */
  private next = 0;
  private isWhole = false;
  /** So long it has run out. */
  private restMs = 0;
  private isOver = false;

  constructor(private readonly record: BattleRecord, private readonly view: Watching, port?: BattlePort) {
    const { time, isManual, fightType, assistA, assistB, s2lMap, mapId } = record;
    const data = { ...record, mapId: mapId || '001', assistA: assistA?.filter(isThere), assistB: assistB?.filter(isThere) };
    // Its chance decides nothing, and is the same each time.
    const options = { random: new Random(1), time, fightType, isAuto: !isManual, isRecordFight: true };
    this.battle = new Battle(data, { ...options, ...(port && { port }) });
    this.battle.entityMgr.setShort2LongtMap(s2lMap);
    this.acts = new RecordActs(this.battle);
  }

  /** The fighters stand at their places. */
  start(): void {
    this.battle.onStep = () => this.step();
  }

  /** Nothing happens any more. */
  stop(): void {
    this.isOver = true;
  }

  /** The next step of the battle begins; false holds it. Frames may be added to the record meanwhile. */
  private step(): boolean {
    const { battle, record: { cmd } } = this, until = Math.floor(battle._duringTime + FightConst.FRAME_INTERVAL);
    if (this.isOver || (this.next >= cmd.length && !this.playsOn())) return false;
    while (this.next < cmd.length && cmd[this.next]!.t <= until) {
      for (const act of cmd[this.next++]!.a) this.acts.run(act);
    }
    const field = battle.entityMgr.getAllEntitys();
    for (let i = field.length - 1; i >= 0; i--) field[i]!.checkDie();
    return true;
  }

  /** All frames that are there have played: more may have come, or the battle runs out. */
  private playsOn(): boolean {
    this.isWhole ||= this.view.confirmRecordFinish();
    if (!this.isWhole) return this.next < this.record.cmd.length;
    this.restMs += FightConst.FRAME_INTERVAL;
    if (this.restMs < LONGEST_END && !this.battle.entityMgr.getAllEntitys().every(isResting)) return true;
    this.isOver = true;
    this.view.onFightFinish(this.record.isWinA ? 1 : 0);
    return false;
  }
}
