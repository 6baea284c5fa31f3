import { Tween } from '../core/Tween';
import type { Visual } from '../display/Visual';
import type { Step } from './skin';

/** A named movement of the parts of a widget. */
export class Timeline {
  /** Called when every part has arrived; not when the movement was stopped. */
  onEnd: (() => void) | null = null;
  private tweens: Tween<Visual>[] = [];
  private moving = 0;

  constructor(private readonly parts: () => { part: Visual; steps: readonly Step[] }[]) {}

  get playing(): boolean {
    return this.moving > 0;
  }

  /** Begins at the start, also while it runs. */
  play(): void {
    this.stop();
    const parts = this.parts();
    this.moving = parts.length;
    for (const { part, steps } of parts) {
      const tween = Tween.of(part);
      for (const { ms, ease, wait, ...rest } of steps) {
        const values = rest as Record<string, number>;
        if (wait) tween.wait(wait);
        if (ms) (tween as Tween<any>).to(values, ms, ease);
        else (tween as Tween<any>).set(values);
      }
      this.tweens.push(tween.call(this.arrived, this));
    }
  }

  /** Leaves everything where it stands. */
  stop(): void {
    for (const tween of this.tweens) tween.stop();
    this.tweens = [];
    this.moving = 0;
  }

  private arrived() {
    if (--this.moving === 0) {
      this.tweens = [];
      this.onEnd?.();
    }
  }
}
