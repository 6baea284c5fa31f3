import type { Battle } from './Battle';

/** Pixels a millisecond. */
const SPEED = 0.4;

/** Where the camera looks. Rules ask for it, so it is the battle's own; the screen only follows. */
export class FightCamera {
  /** The left edge of what is seen. */
  x = 0;

  constructor(private readonly battle: Battle) {}

  /** Moves towards a place. */
  scorllMap(x: number, ms: number): void {
    const way = x - this.x, most = SPEED * ms;
    this.x = Math.abs(way) <= most ? x : this.x + Math.sign(way) * most;
  }

  move2Pos(x: number): void {
    this.x = x;
  }

  setShakeType(kind: number): void {
    this.battle.record.setActDataShake(kind);
    this.battle.port.setShakeType(kind);
  }
}
