import { Group, type Point } from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';

export const BALL = 'YMGJ_dianjifankuitex';

/** A ball that flies on a curve: first down, then across. */
export class EndLessBuffBallEffCom extends Group {
  private effect: BaseUIEntity | null = null;
  private from: Point = { x: 0, y: 0 };
  private bend: Point = { x: 0, y: 0 };
  private to: Point = { x: 0, y: 0 };

  createEffect(): void {
    this.effect = this.add(new BaseUIEntity({ dbName: BALL, aniName: 'effect2' }));
  }

  clearEffect(): void {
    this.effect?.release();
    this.effect = null;
  }

  /** It begins where it is now. */
  setEndPos(x: number, y: number): void {
    this.from = { x: this.x, y: this.y };
    this.to = { x, y };
    this.bend = { x: this.x, y: (this.y + y) / 2 };
  }

  /** How far on its way it is, from 0 to 1. */
  get Bezier(): number {
    return 0;
  }
  set Bezier(t: number) {
    const { from, bend, to } = this, rest = 1 - t;
    const along = (a: number, b: number, c: number) => rest * rest * a + 2 * rest * t * b + t * t * c;
    this.x = along(from.x, bend.x, to.x);
    this.y = along(from.y, bend.y, to.y);
  }
}
