import { Clock } from '../../engine/core/Clock';
import { Tween } from '../../engine/core/Tween';

type PerFrame = (ms: number) => void;

/** The time of a battle: what waits or moves in it, and what runs in each of its steps. */
export class FightLoop {
  private readonly time = new Clock();
  private readonly frames = new Clock();
  /** Who has something waiting, so that the end can drop it. */
  private readonly holders = new Set<object>();

  /** Lets what waits and moves go on. */
  stepTweens(ms: number): void {
    this.time.step(ms);
  }

  /** Calls what runs in each step, in the order in which it was added. */
  stepFrames(ms: number): void {
    this.frames.step(ms);
  }

  add(fn: PerFrame, owner: object): void {
    this.frames.every(fn, owner);
  }

  remove(fn: PerFrame, owner: object): void {
    this.frames.drop(fn, owner);
  }

  /** Waits, calls and moves numbers of the holder, in battle time: `getTween(this).wait(500).call(this.end, this)`. */
  getTween<T extends object>(holder: T): Tween<T> {
    this.holders.add(holder);
    return Tween.of(holder, { clock: this.time });
  }

  removeTween(holder: object): void {
    Tween.stop(holder);
    this.holders.delete(holder);
  }

  /** Holds what the holder has waiting now; what it begins later runs. */
  pauseTween(holder: object): void {
    Tween.hold(holder);
  }

  resumeTween(holder: object): void {
    Tween.go(holder);
  }

  /** Ends everything. */
  clear(): void {
    for (const holder of this.holders) Tween.stop(holder);
    this.holders.clear();
  }
}
