import { time } from '../engine';
import { BaseModel, type ModelEvent } from '../framework/event/BaseModel';
import { post } from '../framework/event/marks';
import { TimerMgr } from '../framework/event/TimerMgr';
import { DateUtils } from '../framework/util/DateUtils';
import { SECOND } from '../framework/util/milliseconds';

const HOUR = 3600 * SECOND;
const DAY = 24 * HOUR;
/** When the day turns for what the server counts by it. */
const NEW_DAY = 5;
/** What happens at an hour of the device's day. */
const HOURS = { 0: 'EVENT_ZERO_HOUR', 5: 'EVENT_FIVE_HOUR', 23: 'EVENT_23_HOUR' } as const;
/** The day of the server that a moment belongs to. */
const dayOf = (seconds: number) => Math.floor((seconds * SECOND + (DateUtils.TimeZone - NEW_DAY) * HOUR) / DAY);
/** A clock that was not looked at for so many seconds stood still: the game was away. */
const AWAY = 5;

/** The server's clock and days, and how long the role has been in the game. All times are in seconds. */
export class GameSceneModel extends BaseModel {
  /** The clock at the latest word of the server. */
  loginTime = 0;
  /** Since the server opened; the first day is 1. */
  serverOpenDay = 1;
  userOnlineTime = 0;
  totalOnlineTime = 0;
  totalLoginDays = 0;
  /** The functions that the server has closed. */
  readonly serPushCloseFun: number[] = [];
  private clock = 0;
  /** Until then the hours of the day have been told. */
  private told = 0;
  /** The day that began last; 0 until it is known. */
  private day = 0;

  constructor() {
    super();
    TimerMgr.ins().doFrame(1, 0, this.run, this);
  }

  /** The server's clock; 0 until it is known. "CLOCK_LEAPT" says that time has passed in which nothing ran here. */
  get serverTime(): number {
    return this.clock;
  }
  set serverTime(value: number) {
    this.clock = value;
    TimerMgr.ins().doTimer(SECOND, 0, this.serverTimerEvent, this);
  }

  /** The open day, for what begins at five in the morning. */
  getSvrOpenDay5H(): number {
    return this.serverOpenDay - (time.local(this.clock * SECOND).getUTCHours() < NEW_DAY ? 1 : 0);
  }

  /**
   * The news that another day has begun, at five in the morning: also for who comes back later, and wherever he lives.
   * `refreshOn(this.ask, ...GameSceneModel.ins().newDay)`
   */
  get newDay(): ModelEvent[] {
    return this.on('EVENT_FIVE_HOUR', 'NEW_DAY');
  }

  setServerOpenDay(day: number): void {
    this.serverOpenDay = day;
    this.dispatch('SERVER_OPEN_DAY_SUC');
  }

  postOnlineTime(reply: { onlinetime: number; tonlinetime: number; tlogindays?: number }): void {
    this.userOnlineTime = reply.onlinetime;
    this.totalOnlineTime = reply.tonlinetime;
    this.totalLoginDays = reply.tlogindays || 1;
  }

  /** How long it is until then; 0 when that is past or no time at all. */
  getLeftTime(end: number): number {
    return end > 0 ? Math.max(0, end - this.clock) : 0;
  }

  parseToTimeStamp(offset: number): number {
    return this.clock + offset;
  }

  setReconnectSucess(): void {
    this.dispatch('EVENT_RECONNECT_SUCESS');
  }

  @post
  onSerPushCloseFun({ funcNo }: { funcNo: number }): void {
    if (!this.serPushCloseFun.includes(funcNo)) this.serPushCloseFun.push(funcNo);
  }

  getIsSerFunClose(id: number): boolean {
    return this.serPushCloseFun.includes(id);
  }

  private run(elapsed: number) {
    const passed = elapsed / SECOND;
    if (this.clock > 0) this.clock += passed;
    if (this.userOnlineTime <= 0) return;
    this.userOnlineTime += passed;
    this.totalOnlineTime += passed;
  }

  private serverTimerEvent() {
    const { told, clock } = this;
    // The server counts whole seconds: its word can set the clock back a little, and no hour comes twice for that.
    if (clock <= told && told - clock < AWAY) return;
    this.told = clock;
    this.turnDay();
    if (clock < told) return;
    if (clock - told > AWAY) return void this.dispatch('CLOCK_LEAPT');
    const [from, to] = [told, clock].map((at) => time.local(at * SECOND).getTime()) as [number, number];
    const dayFrom = (at: number, hour: number) => Math.floor((at - hour * HOUR) / DAY);
    for (const [hour, event] of Object.entries(HOURS)) {
      if (dayFrom(from, +hour) < dayFrom(to, +hour)) this.dispatch(event);
    }
  }

  private turnDay() {
    const { day } = this;
    this.day = dayOf(this.clock);
    if (day && this.day !== day) this.dispatch('NEW_DAY');
  }
}
