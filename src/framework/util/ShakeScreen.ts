import { Tween, type Visual } from '../../engine';

/** By kind: how far, and how often. */
const SHAKES: Readonly<Record<number, readonly [far: number, times: number]>> = { 1: [10, 6], 2: [18, 10] };
const STEP = 34;

/** Shakes what is on the screen. Where things are does not change: they come to rest there. */
export class ShakeScreen {
  private readonly shakes: Tween<Visual>[] = [];

  setShakeType(kind: number, targets: readonly Visual[]): void {
    const [far, times] = SHAKES[kind] ?? SHAKES[1]!;
    for (const target of targets) {
      const shake = Tween.of(target);
      for (let i = times; i > 0; i--) {
        const reach = (far * i) / times * (i % 2 ? 1 : -1);
        shake.to({ offsetX: reach, offsetY: -reach / 2 }, STEP, 'sineInOut');
      }
      this.shakes.push(shake.to({ offsetX: 0, offsetY: 0 }, STEP));
    }
  }

  /** Brings all to rest at once. */
  stop(): void {
    for (const shake of this.shakes.splice(0)) {
      shake.stop();
      Object.assign(shake.target, { offsetX: 0, offsetY: 0 });
    }
  }
}
