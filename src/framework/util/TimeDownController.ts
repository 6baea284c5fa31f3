import { type Label, time } from '../../engine';
import { TimerMgr } from '../event/TimerMgr';

type Tick = (label: Label, msLeft: number) => void;
type End = (label: Label) => void;

/** A timer may come so much too early. */
const EARLY = 100;

/** Counts down on a label, once a second. It rests while the label is off the stage. */
export class TimeDownController {
  private ms = 0;
  private begun = 0;
  private tick: Tick | null = null;
  private end: End | undefined;
  private owner: object | undefined;

  constructor(private readonly label: Label) {
    label.on('entered', this.run, this);
    label.on('left', this.rest, this);
  }

  /** Tells at once, and then each second, how much is left. A new start replaces the last. */
  start(ms: number, tick: Tick, end?: End, owner?: object): void {
    Object.assign(this, { ms, tick, end, owner, begun: time.sinceStart() });
    this.run();
  }

  stop(): void {
    this.tick = null;
    this.rest();
  }

  private run() {
    if (!this.tick || !this.label.stage) return;
    TimerMgr.ins().doTimer(1000, 0, this.step, this);
    this.step();
  }

  private rest() {
    TimerMgr.ins().remove(this.step, this);
  }

  private step() {
    const { label, tick, end, owner } = this;
    // Whole seconds, so that a late frame leaves none out.
    const left = this.ms - Math.floor((time.sinceStart() - this.begun + EARLY) / 1000) * 1000;
    tick!.call(owner, label, Math.max(0, left));
    if (left > 0 || !this.tick) return;
    this.stop();
    end?.call(owner, label);
  }
}
