import { type ActionRow, DBConfig, type DBActions } from '../rows/DBConfig';
import { Component } from './Component';

/** Raises the events of the running action at the times of the table, and its end. It replaces the skeleton's own clock. */
export class DBTimerComponent extends Component {
  static readonly place = 'timer';
  private readonly actions: DBActions | undefined = DBConfig.find(this.info._dbName) ?? DBConfig.find(this.info._modelId);
  private row: ActionRow | null = null;
  private next = 0;
  private time = 0;
  private times = 0;

  /** Begins an action. One that the table lacks is over at once, with all its hits. */
  play(action: string, times: number): void {
    this.row = DBConfig.timesOf(this.actions, action) ?? this.missing(action);
    this.times = times;
    this.restart();
  }

  private missing(action: string): ActionRow {
    this.battle.trace(`skeleton ${this.info._dbName} has no action ${action}`);
    const hits = this._entity.skill.getHitPointCnt();
    return { ms: 0, hits, events: Array.from({ length: hits }, (_, i) => ({ name: `hit${i + 1}`, at: 0 })) };
  }

  private restart() {
    this.next = 0;
    this.time = 0;
  }

  override stop(): void {
    this.row = null;
  }

  override update(ms: number): void {
    const { row } = this;
    if (!row || this._entity._isSleep) return;
    this.time += ms * this.info.getActionSpeed();
    while (this.row === row && this.next < row.events.length && row.events[this.next]!.at <= this.time) {
      this._entity.skill.onActionEvent(row.events[this.next++]!.name);
    }
    if (this.row !== row || this.time < row.ms) return;
    if (this.times !== 1) {
      if (this.times) this.times--;
      return this.restart();
    }
    this.row = null;
    this._entity.state!.onActionEnd();
  }

  /** Milliseconds from the start of an action to its blow, at speed 1: so long a rage skill winds up. */
  getEventTime(action: string): number {
    const events = DBConfig.timesOf(this.actions, action)?.events ?? [];
    return (events.find(({ name }) => name.startsWith('shake')) ?? events.find(({ name }) => name.startsWith('hit')))?.at ?? 0;
  }

  getHitEventCnt(action: string): number {
    return DBConfig.timesOf(this.actions, action)?.hits ?? 0;
  }

  override runsOn(): boolean {
    return this.info._isWindup;
  }
}
