import { frames, guard, time, Visual } from '../../engine';
import { ObjectPool } from './ObjectPool';
import { Singleton } from './Singleton';
import { TimeHandler } from './TimeHandler';

/** Told how long ago it ran last, and how long the game was just away in the background (else 0). */
export type TimerMethod = (elapsed: number, away: number) => void;

interface LaterCall {
  readonly frame: number;
  readonly method: (...args: any[]) => void;
  readonly owner: object;
  readonly args: unknown[];
}

/** The timers of the client, all on the frame tick. A handler has one timer an owner: a new one replaces it. */
export class TimerMgr extends Singleton {
  private handlers: TimeHandler[] = [];
  /** The timers in a tick that is running; swapped with `handlers`, so that ticks make no lists. */
  private running: TimeHandler[] = [];
  private readonly byOwner = new Map<object, TimeHandler[]>();
  private later: LaterCall[] = [];
  private frame = 0;
  private time = frames.now;
  private timeScale = 1;
  private leftAt = 0;
  private away = 0;

  constructor() {
    super();
    frames.every(this.tick, this);
  }

  /** Runs every `delay` milliseconds, `count` times or (0) for ever; a late one catches up one run a frame. */
  doTimer(
    delay: number,
    count: number,
    method: TimerMethod,
    owner: object,
    done?: (() => void) | null,
    doneOwner?: object | null,
    offStageToo = false,
  ): void {
    this.add(false, delay, count, method, owner, done, doneOwner, offStageToo);
  }

  delayTimer(
    delay: number,
    method: TimerMethod,
    owner: object,
    done?: (() => void) | null,
    doneOwner?: object | null,
    offStageToo = false,
  ): void {
    this.add(false, delay, 1, method, owner, done, doneOwner, offStageToo);
  }

  /** As `doTimer`, but counts frames. */
  doFrame(
    delay: number,
    count: number,
    method: TimerMethod,
    owner: object,
    done?: (() => void) | null,
    doneOwner?: object | null,
    offStageToo = false,
  ): void {
    this.add(true, delay, count, method, owner, done, doneOwner, offStageToo);
  }

  delayFrame(delay: number, method: TimerMethod, owner: object, offStageToo = false): void {
    this.add(true, delay, 1, method, owner, null, null, offStageToo);
  }

  /** Calls it once, with its arguments, that many frames from now. Several calls do not replace each other. */
  setDelayFrame(delay: number, method: (...args: any[]) => void, owner: object, args: unknown[]): void {
    this.later.push({ frame: this.frame + delay, method, owner, args });
  }

  remove(method: TimerMethod, owner: object): void {
    const handler = this.find(method, owner);
    if (handler) this.end(handler);
  }

  removeAll(owner: object): void {
    for (const handler of this.byOwner.get(owner) ?? []) handler.clear();
    this.byOwner.delete(owner);
    if (this.later.length) this.later = this.later.filter((call) => call.owner !== owner);
  }

  isExists(method: TimerMethod, owner: object): boolean {
    return !!this.find(method, owner);
  }

  /** How many timers are listed, ended ones of this frame included. */
  get count(): number {
    return this.handlers.length;
  }

  getFrameIndex(): number {
    return this.frame;
  }

  /** The clock at the latest tick. */
  getTimer(): number {
    return this.time;
  }

  /** Multiplies the times that handlers are told, not their delays. */
  setTimeScale(factor: number): void {
    this.timeScale = factor;
  }

  onBackGround(): void {
    this.leftAt = time.sinceStart();
  }

  onFrontGround(): void {
    this.away = time.sinceStart() - this.leftAt;
  }

  private add(
    userFrame: boolean,
    delay: number,
    count: number,
    method: TimerMethod,
    owner: object,
    done: (() => void) | null = null,
    doneOwner: object | null = null,
    offStageToo: boolean,
  ) {
    if (delay < 0 || count < 0 || !method) return;
    this.remove(method, owner);
    const handler = ObjectPool.pop(TimeHandler);
    handler.userFrame = userFrame;
    handler.repeat = count === 0;
    handler.repeatCount = count;
    handler.delay = delay;
    handler.method = method;
    handler.methodObj = owner;
    handler.complateMethod = done;
    handler.complateMethodObj = doneOwner;
    handler.exeTime = delay + (userFrame ? this.frame : this.time);
    handler.dealTime = this.time;
    handler.stage = !offStageToo && owner instanceof Visual ? owner : null;
    this.handlers.push(handler);
    const own = this.byOwner.get(owner);
    if (own) own.push(handler);
    else this.byOwner.set(owner, [handler]);
  }

  private tick() {
    this.frame++;
    this.time = frames.now;
    const { away } = this;
    this.away = 0;
    if (this.later.length) this.callLater();
    this.sweep();
    const { running } = this;
    for (const handler of this.handlers) running.push(handler);
    for (const handler of running) this.run(handler, away);
    running.length = 0;
  }

  private run(handler: TimeHandler, away: number) {
    const { method, methodObj, stage } = handler;
    if (!method || handler.exeTime > (handler.userFrame ? this.frame : this.time)) return;
    const elapsed = (this.time - handler.dealTime) * this.timeScale;
    const { complateMethod, complateMethodObj } = handler;
    const last = !handler.repeat && --handler.repeatCount < 1;
    if (last) this.end(handler);
    else {
      handler.dealTime = this.time;
      handler.exeTime += handler.delay;
    }
    if (stage && !stage.stage) return;
    guard(method, methodObj!, elapsed, away);
    if (last && complateMethod) guard(complateMethod, complateMethodObj ?? undefined);
  }

  private callLater() {
    const due = this.later.filter((call) => call.frame <= this.frame);
    if (!due.length) return;
    this.later = this.later.filter((call) => call.frame > this.frame);
    for (const call of due) {
      if (!(call.owner instanceof Visual) || call.owner.stage) guard(call.method, call.owner, ...call.args);
    }
  }

  private sweep() {
    const { handlers } = this;
    let kept = 0;
    for (const handler of handlers) {
      if (handler.method) handlers[kept++] = handler;
      else ObjectPool.push(handler);
    }
    handlers.length = kept;
  }

  private find(method: TimerMethod, owner: object) {
    return this.byOwner.get(owner)?.find((handler) => handler.method === method);
  }

  private end(handler: TimeHandler) {
    const owner = handler.methodObj!;
    const own = this.byOwner.get(owner)!;
    const last = own.pop()!;
    if (last !== handler) own[own.indexOf(handler)] = last;
    else if (!own.length) this.byOwner.delete(owner);
    handler.clear();
  }
}
