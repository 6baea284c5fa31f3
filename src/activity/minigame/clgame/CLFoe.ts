/*
 * Walks a foe along its ground at 90 units a second and turns it round at walls and edges.
 */
import { type CLMap, TILE } from './CLMap';

const PACE = 90;

/** Goes to and fro on its ground, from edge to edge. */
export class CLFoe {
  static readonly HALF = 21;
  static readonly HIGH = 38;
  isGone = false;
  side = -1;

  constructor(private readonly map: CLMap, public x: number, readonly y: number) {}

  update(seconds: number): void {
    const x = this.x + this.side * PACE * seconds, ahead = Math.floor((x + this.side * CLFoe.HALF) / TILE), below = Math.round(this.y / TILE);
    // When it turns, x stays for this step, so it does not enter the wall or leave the edge.
    if (this.map.isGround(ahead, below - 1) || !this.map.carries(ahead, below)) this.side = -this.side;
    else this.x = x;
  }
}
