import type { Point } from '../../../engine';
import type { Walkable } from './AStar';

const { floor } = Math;

/** Walks over the cells that a straight line passes. Places are in cells, with fractions. */
export class BresenhamLine {
  /** Is every cell that the line enters free? With the last free one. */
  static isAbleToThrough(x0: number, y0: number, x1: number, y1: number, walkable: Walkable) {
    const last = { clear: true, x: floor(x0), y: floor(y0) };
    last.clear = walk(x0, y0, x1, y1, (x, y) => {
      if (!walkable(x, y)) return false;
      last.x = x;
      last.y = y;
      return true;
    });
    return last;
  }

  /** The cells x, y, x, y ... of the line, the first one included. */
  static tileLine(x0: number, y0: number, x1: number, y1: number): number[] {
    const cells = [floor(x0), floor(y0)];
    walk(x0, y0, x1, y1, (x, y) => cells.push(x, y) > 0);
    return cells;
  }

  /** The point that lies so much behind the second one, seen from the first. */
  static getPointOnLine(x0: number, y0: number, x1: number, y1: number, extra: number): Point {
    const length = Math.hypot(x1 - x0, y1 - y0);
    const share = length ? (length + extra) / length : 0;
    return { x: Math.round(x0 + (x1 - x0) * share), y: Math.round(y0 + (y1 - y0) * share) };
  }

  /** Ends a way x, y, x, y ... from that place so much earlier; a last stretch that is no longer is left out. */
  static shortenPath(x: number, y: number, path: number[], distance: number): void {
    const [toX = x, toY = y] = path.splice(-2);
    const [fromX = x, fromY = y] = path.slice(-2);
    if (Math.hypot(toX - fromX, toY - fromY) <= distance) return;
    const end = BresenhamLine.getPointOnLine(fromX, fromY, toX, toY, -distance);
    path.push(end.x, end.y);
  }
}

/** Enters the cells behind the first, column by column, until one is refused. */
function walk(x0: number, y0: number, x1: number, y1: number, enter: Walkable): boolean {
  const slope = (y1 - y0) / (x1 - x0);
  const stepX = x1 > x0 ? 1 : -1;
  const stepY = y1 > y0 ? 1 : -1;
  const endX = floor(x1);
  const endY = floor(y1);
  let x = floor(x0);
  let y = floor(y0);
  while (x !== endX) {
    const edge = stepX > 0 ? x + 1 : x;
    const row = floor(y0 + slope * (edge - x0));
    // A rounding error must not lead past the end.
    const crossing = stepY > 0 ? Math.max(y, Math.min(endY, row)) : Math.min(y, Math.max(endY, row));
    while (y !== crossing) if (!enter(x, (y += stepY))) return false;
    if (!enter((x += stepX), y)) return false;
  }
  while (y !== endY) if (!enter(x, (y += stepY))) return false;
  return true;
}
