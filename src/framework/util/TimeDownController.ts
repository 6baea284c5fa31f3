import { type Label, time } from '../../engine';
import { TimerMgr } from '../event/TimerMgr';
import { utilHooks } from './utilHooks';

type Tick = (label: Label, msLeft: number) => void;
type End = (label: Label) => void;

/** When the next time has passed already, or does not come, it is asked for again so many milliseconds later. */
const AGAIN = [2000, 5000, 10000];
/** A timer may come so much too early. */
const EARLY = 100;
/** The server's clock is so much ahead of our own after the device has slept, which has not counted meanwhile. */
const SLEPT = 2000;

const counters = new WeakMap<Label, TimeDownController>();

/** Counts down on a label, once a second. It rests while the label is off the stage. */
export class TimeDownController {
  private ms = 0;
  private begun = 0;
  /** When it has begun, by the server's clock. */
  private from = 0;
  private tick: Tick | null = null;
  private end: End | undefined;
  private owner: object | undefined;
  /** How often the end has been told without a new time to come. */
  private asked = 0;

  /** Counts down to a time of the server, in seconds. `done` asks for the next one, with which this is called again. */
  static until(label: Label, at: number, tick: Tick, done?: () => void): void {
    let counter = counters.get(label);
    if (!counter) counters.set(label, (counter = new TimeDownController(label)));
    counter.until(at, tick, done);
  }

  constructor(private readonly label: Label) {
    label.on('entered', this.run, this);
    label.on('left', this.rest, this);
  }

  /** Tells at once, and then each second, how much is left. A new start replaces the last. */
  start(ms: number, tick: Tick, end?: End, owner?: object): void {
    Object.assign(this, { ms, tick, end, owner, begun: time.sinceStart(), from: utilHooks.serverTime() });
    this.run();
  }

  stop(): void {
    this.tick = null;
    this.rest();
  }

  private until(at: number, tick: Tick, done?: () => void) {
    const left = Math.ceil((at - utilHooks.serverTime()) * 1000);
    const askAgain = (isWaiting: () => unknown) => {
      const delay = AGAIN[this.asked - 1];
      if (delay) TimerMgr.ins().delayTimer(delay, () => isWaiting() && end(), this);
    };
    const end = () => {
      this.asked++;
      // What has come may have hidden it.
      askAgain(() => this.label.stage && this.label.visible);
      done?.();
    };
    TimerMgr.ins().removeAll(this);
    if (left > 0) {
      this.asked = 0;
      return this.start(left, tick, done && end);
    }
    this.stop();
    askAgain(() => this.label.stage);
  }

  private run() {
    if (!this.tick || !this.label.stage) return;
    TimerMgr.ins().doTimer(1000, 0, this.step, this);
    this.step();
  }

  private rest() {
    TimerMgr.ins().remove(this.step, this);
  }

  private get passed() {
    const counted = time.sinceStart() - this.begun, told = this.from && (utilHooks.serverTime() - this.from) * 1000;
    return told - counted > SLEPT ? told : counted;
  }

  private step() {
    const { label, tick, end, owner } = this;
    // Whole seconds, so that a late frame leaves none out.
    const left = this.ms - Math.floor((this.passed + EARLY) / 1000) * 1000;
    tick!.call(owner, label, Math.max(0, left));
    if (left > 0 || !this.tick) return;
    this.stop();
    end?.call(owner, label);
  }
}
