import type { Clock } from './Clock';
import { ease, type Ease, type EaseName } from './ease';
import { frames } from './FrameClock';

export interface TweenOptions {
  /** Begins again at its end, for ever. */
  loop?: boolean;
  /** Called after each step of the clock, once the values are written. */
  onStep?: () => void;
  /** The clock it runs on; the screen's when left out. */
  clock?: Clock;
}

interface Step {
  readonly ms: number;
  readonly keys: readonly string[];
  readonly from: number[];
  readonly to: readonly number[];
  readonly ease: Ease;
  readonly fn?: () => void;
  readonly owner?: object;
}

/** A loop that is far behind, as when its clock runs ahead, drops whole rounds beyond these. */
const roundsAStep = 100;

let running = new WeakMap<object, Tween<object>[]>();

/** A chain of movements of numbers on one object. It begins by itself. */
export class Tween<out T extends object> {
  private readonly steps: Step[] = [];
  private readonly clock: Clock;
  private at = 0;
  /** How long the current step has lasted; below zero while it has not begun. */
  private passed = -1;
  private length = 0;
  private runs = false;
  private held = false;

  private constructor(
    readonly target: T,
    private readonly options: TweenOptions,
  ) {
    this.clock = options.clock ?? frames;
  }

  /** Begins a chain; several can run on one object. */
  static of<T extends object>(target: T, options: TweenOptions = {}): Tween<T> {
    return new Tween(target, options);
  }

  /** Ends every chain of that object where it stands. */
  static stop(target: object): void {
    for (const tween of running.get(target) ?? []) tween.stop();
  }

  /** Does a chain run on that object? */
  static moves(target: object): boolean {
    return !!running.get(target)?.length;
  }

  /** Holds every chain that runs on that object now. */
  static hold(target: object): void {
    for (const tween of running.get(target) ?? []) tween.held = true;
  }

  /** Lets the held chains of that object go on. */
  static go(target: object): void {
    for (const tween of running.get(target) ?? []) tween.held = false;
  }

  /** Takes values over; at once when nothing stands before it in the chain. */
  set<K extends PropertyKey>(this: Tween<Record<NoInfer<K>, number>>, values: Record<K, number>): Tween<T> {
    const step = this.add(0, values);
    if (!this.runs) {
      this.at++;
      this.write(step, 1);
    }
    return this as unknown as Tween<T>;
  }

  /** Moves numbers from where they are when the step begins to these. */
  to<K extends PropertyKey>(
    this: Tween<Record<NoInfer<K>, number>>,
    values: Record<K, number>,
    ms: number,
    how: Ease | EaseName = 'linear',
  ): Tween<T> {
    this.add(ms, values, typeof how === 'string' ? ease[how] : how);
    this.start();
    return this as unknown as Tween<T>;
  }

  /** Lets time pass. */
  wait(ms: number): this {
    this.add(ms, {});
    this.start();
    return this;
  }

  /** Calls a function when the chain gets there. */
  call(fn: () => void, owner?: object): this {
    this.add(0, {}, ease.linear, fn, owner);
    this.start();
    return this;
  }

  /** Ends this chain where it stands. */
  stop(): void {
    if (!this.runs) return;
    this.runs = false;
    this.at = this.steps.length;
    this.passed = -1;
    this.clock.drop(this.step, this);
    const rest = running.get(this.target)!.filter((t) => t !== this);
    if (rest.length) running.set(this.target, rest);
    else running.delete(this.target);
  }

  private add(ms: number, values: object, how: Ease = ease.linear, fn?: () => void, owner?: object): Step {
    const keys = Object.keys(values);
    const to = Object.values(values) as number[];
    const step: Step = { ms: Math.max(0, ms) || 0, keys, from: to.slice(), to, ease: how, fn, owner };
    this.steps.push(step);
    this.length += step.ms;
    return step;
  }

  private start() {
    if (this.runs) return;
    this.runs = true;
    this.held = false;
    this.clock.every(this.step, this);
    running.set(this.target, [...(running.get(this.target) ?? []), this]);
  }

  private step(ms: number) {
    if (!this.held && this.advance(ms)) this.options.onStep?.();
  }

  /** False when a called function ended or held the chain. */
  private advance(ms: number): boolean {
    let rounds = 0;
    let rest = ms;
    for (;;) {
      if (this.at === this.steps.length) {
        if (!this.options.loop) {
          this.stop();
          return true;
        }
        this.at = 0;
        if (this.length === 0) return true;
        if (++rounds > roundsAStep) rest %= this.length;
      }
      const step = this.steps[this.at]!;
      if (this.passed < 0) this.begin(step);
      this.passed += rest;
      if (this.passed < step.ms) {
        this.write(step, step.ease(this.passed / step.ms));
        return true;
      }
      rest = this.passed - step.ms;
      this.passed = -1;
      this.at++;
      this.write(step, 1);
      step.fn?.call(step.owner);
      if (!this.runs || this.held) return false;
    }
  }

  private begin(step: Step) {
    this.passed = 0;
    const target = this.target as Record<string, number>;
    for (let i = 0; i < step.keys.length; i++) {
      const value = Number(target[step.keys[i]!]);
      step.from[i] = value === value ? value : step.to[i]!;
    }
  }

  private write({ keys, from, to }: Step, done: number) {
    const target = this.target as Record<string, number>;
    for (let i = 0; i < keys.length; i++) {
      target[keys[i]!] = done === 1 ? to[i]! : from[i]! + (to[i]! - from[i]!) * done;
    }
  }
}

/** Forgets every chain. The clocks must be emptied too. */
export function $dropTweens() {
  running = new WeakMap();
}
