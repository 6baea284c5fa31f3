import { CallFunc } from '../../event/CallFunc';
import type { Visual } from '../../../engine';

/** Moves an object to a point, as fast as it is told. Its owner calls `update` each frame. */
export class Mover {
  /** Does the object turn to where it goes? */
  autoRotation = false;
  private isMoving = false;
  private begun = 0;
  private ms = 0;
  private readonly from = { x: 0, y: 0 };
  private readonly to = { x: 0, y: 0 };
  private complete = new CallFunc();

  constructor(private target: Visual | null) {}

  /** The time that a way takes, in seconds. */
  static calcMovingTime(speed: number, x0: number, y0: number, x1: number, y1: number): number {
    return Math.hypot(x1 - x0, y1 - y0) / speed;
  }

  get moving(): boolean {
    return this.isMoving;
  }
  get tx(): number {
    return this.to.x;
  }
  get ty(): number {
    return this.to.y;
  }

  /** Called at each arrival. */
  setCompleteFunc(fn: () => void, owner: object): void {
    this.complete = new CallFunc(fn, owner);
  }

  /** Begins a way, at so many pixels a second. */
  move(now: number, x: number, y: number, speed: number): void {
    const { target, from, to } = this;
    if (!target) return;
    Object.assign(from, { x: target.x, y: target.y });
    Object.assign(to, { x, y });
    if (Math.trunc(x) === Math.trunc(from.x) && Math.trunc(y) === Math.trunc(from.y)) return this.arrive(target);
    if (this.autoRotation) target.rotation = ((Math.atan2(y - from.y, x - from.x) * 180) / Math.PI + 360) % 360;
    if (!(speed > 0)) console.error('移动像素为0!!!');
    this.begun = now;
    this.ms = 1000 * Mover.calcMovingTime(speed, from.x, from.y, x, y);
    this.isMoving = true;
  }

  update(now: number): void {
    const { target, from, to } = this;
    if (!this.isMoving || !target) return;
    const done = (now - this.begun) / this.ms;
    if (done >= 1) return this.arrive(target);
    target.x = from.x + (to.x - from.x) * done;
    target.y = from.y + (to.y - from.y) * done;
  }

  /** Ends the way where the object is. */
  stopMove(): void {
    this.isMoving = false;
  }

  dispose(): void {
    this.stopMove();
    this.target = null;
    this.complete = new CallFunc();
  }

  private arrive(target: Visual) {
    this.isMoving = false;
    target.x = this.to.x;
    target.y = this.to.y;
    this.complete.exe();
  }
}
