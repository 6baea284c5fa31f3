import { FightConst } from '../../sim/FightConst';

/** By kind, from 1 on: a hit, a critical one or a landing, a rage skill. */
const KINDS = [{ size: 4, ms: 120 }, { size: 8, ms: 180 }, { size: 14, ms: 300 }] as const;
/** So often it swings to the other side. */
const SWING = FightConst.FRAME_INTERVAL * 2;

/** Shakes the field: first far, then less and less. */
export class Shake {
  /** How far the field is from its place now. */
  x = 0;
  y = 0;
  private size = 0;
  private ms = 1;
  private left = 0;

  /** A smaller one does not end a larger one, until that has died away so far. */
  begin(kind: number): void {
    const { size, ms } = KINDS[kind - 1] ?? KINDS[0];
    if (size <= (this.size * this.left) / this.ms) return;
    this.size = size;
    this.ms = this.left = ms;
  }

  draw(ms: number): void {
    if (this.left <= 0) return;
    this.left = Math.max(0, this.left - ms);
    const far = (this.size * this.left) / this.ms, side = Math.floor(this.left / SWING) % 2 ? 1 : -1;
    this.x = side * far;
    this.y = (-side * far) / 2;
  }
}
