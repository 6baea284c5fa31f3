import { FightConst } from '../FightConst';
import { type ActionRow, DBConfig } from '../rows/DBConfig';
import { Component } from './Component';

const { ACTION_SCALE_SET, ACTION_SKILL_SET } = FightConst;
/** What sums of frames may lack. */
const ALMOST = 1e-6;

/** Raises the events of the running action at the times of the table, and its end. No skeleton is asked. */
export class DBTimerComponent extends Component {
  static readonly place = 'timer';
  /** Where the action is, in milliseconds at speed 1. */
  time = 0;
  private readonly actions = DBConfig.find(this.info._dbName) ?? DBConfig.find(this.info._modelId);
  private row: ActionRow | null = null;
  /** The event that comes next. */
  private next = 0;
  private times = 0;
  /** Walking and skills go by the speed of the fighter, the rest does not. */
  private isScaled = false;

  /** Begins an action. One that the table lacks is over at once, with all hits of the skill. */
  play(action: string, times: number, from = 0): void {
    this.row = DBConfig.timesOf(this.actions, action) ?? this.missing(action);
    this.times = times;
    this.isScaled = ACTION_SCALE_SET.includes(action) || ACTION_SKILL_SET.includes(action);
    this.time = from;
    this.next = 0;
    if (from) while (this.row.events[this.next] && this.row.events[this.next]!.at <= from) this.next++;
  }

  private missing(action: string): ActionRow {
    this.battle.trace(`skeleton ${this.info._dbName} has no action ${action}`);
    const { skill } = this._entity, hits = skill.IsRunSkill() ? skill.getHitPointCnt() : 0;
    return { ms: 0, hits, events: Array.from({ length: hits }, (_, i) => ({ name: `hit${i + 1}`, at: 0 })) };
  }

  /** No action runs. */
  halt(): void {
    this.row = null;
    this.time = 0;
  }

  /** How fast the action goes. */
  get speed(): number {
    return this.isScaled ? this.info.getActionSpeed() : 1;
  }

  override update(ms: number): void {
    const { row } = this;
    if (!row || this._entity._isSleep) return;
    this.time += ms * this.speed;
    while (this.row === row && this.next < row.events.length && row.events[this.next]!.at <= this.time + ALMOST) {
      this._entity.skill.onActionEvent(row.events[this.next++]!.name);
    }
    if (this.row !== row || this.time + ALMOST < row.ms) return;
    if (this.times !== 1) {
      if (this.times) this.times--;
      this.time = Math.max(0, this.time - row.ms);
      this.next = 0;
      return;
    }
    this.row = null;
    this._entity.state!.onActionEnd();
  }

  // Parts of an action that come again

  /** Milliseconds of the action since an event of it. */
  since(event: string): number {
    return this.row!.events[this.next - 1]!.at - this.row!.events[this.find(event)]!.at;
  }

  /** Goes on behind an earlier event, without raising it again. */
  backTo(event: string): void {
    this.time -= this.since(event);
    this.next = this.find(event) + 1;
  }

  private find(event: string) {
    return this.row!.events.findIndex(({ name }) => name === event);
  }

  // What the table says

  /** Milliseconds from the start of an action to its blow, at speed 1: so long a rage skill winds up. */
  getEventTime(action: string): number {
    const events = DBConfig.timesOf(this.actions, action)?.events ?? [];
    const first = (kind: string) => events.find(({ name }) => name.startsWith(kind));
    return (first('shake') ?? first('hit'))?.at ?? 0;
  }

  getHitEventCnt(action: string): number {
    return DBConfig.timesOf(this.actions, action)?.hits ?? 0;
  }

  override runsOn(): boolean {
    return this.info._isWindup;
  }
}
