import { type Point, random, time } from '../../../engine';
import { AStar, type Step, type Walkable } from './AStar';
import { BresenhamLine } from './BresenhamLine';
import { MapGrid } from './MapGrid';

/** A search that takes so long is worth a line on the console. */
const SLOW_MS = 500;
/** How often the way goes around a corner before it takes the next cell instead. */
const CORNERS = 2;

/** A grid in which figures find their way. */
export class MapBase extends MapGrid {
  private readonly aStar = new AStar();

  override initGrid(rows: number, cols: number, flags: readonly number[]): void {
    super.initGrid(rows, cols, flags);
    this.aStar.initFromMap(this);
  }

  /** The way as pixels x, y, x, y ... without the start; null where there is none, or no need of one. */
  getPath(target: Point, start: Point, walkable: Walkable = (x, y) => this.isWalkable(x, y)): number[] | null {
    const size = this.gridSize;
    const to = { x: Math.trunc(target.x), y: Math.trunc(target.y) };
    if (to.x === Math.trunc(start.x) && to.y === Math.trunc(start.y)) return null;
    const goal = { x: to.x / size, y: to.y / size };
    const from = { x: start.x / size, y: start.y / size };
    if (isClear(from, goal, walkable)) return [to.x, to.y];

    const begun = time.exact();
    const { floor } = Math;
    const steps = this.aStar.getPath(floor(from.x), floor(from.y), floor(goal.x), floor(goal.y), walkable);
    const searched = time.exact() - begun;
    if (!steps) {
      if (searched >= SLOW_MS) console.warn('寻路耗时', searched);
      return null;
    }
    const path = this.straighten(steps, from, goal, walkable).flatMap(({ x, y }) => [x * size, y * size]);
    path.splice(-2, 2, to.x, to.y);
    const all = time.exact() - begun;
    if (all >= SLOW_MS) console.log('寻路耗时', searched, '修正耗时', all - searched);
    return path;
  }

  /** Opens or closes the cells x, y, x, y ... */
  setWalkable(cells: readonly number[], on: boolean): void {
    for (let i = 0; i + 1 < cells.length; i += 2) {
      const x = cells[i]!;
      const y = cells[i + 1]!;
      if (!this.validGrid(x, y)) continue;
      const index = x * this.numRows + y;
      if (on) this.flags[index]! |= MapGrid.WALKABLE;
      else this.flags[index]! &= ~MapGrid.WALKABLE;
    }
  }

  /** The same for areas: a cell [x, y], or all from one corner to the other [x, y, x, y]. */
  setRectAreaWalkable(areas: readonly (readonly number[])[], on: boolean): void {
    for (const [x0, y0, x1, y1] of areas) {
      if (x0 === undefined || y0 === undefined) continue;
      const isCell = x1 === undefined || y1 === undefined;
      for (let x = x0; x <= (isCell ? x0 : x1); x++) {
        for (let y = y0; y <= (isCell ? y0 : y1); y++) this.setWalkable([x, y], on);
      }
    }
  }

  /** Any cell that is no further away than the radius, which is 5 at most; null where none will do. */
  randomGrid(x: number, y: number, radius: number, allowCentre = false, mustWalk = true): [number, number] | null {
    if (radius > 5) throw new RangeError('获取随机格子的半径不能超过 5');
    const cells: [number, number][] = [];
    for (let row = y - radius; row <= y + radius; row++) {
      for (let col = x - radius; col <= x + radius; col++) {
        if (col === x && row === y && !allowCentre) continue;
        if (!mustWalk || this.isWalkable(col, row)) cells.push([col, row]);
      }
    }
    return random.pick(cells) ?? null;
  }

  /** A place in such a cell, in pixels. */
  randomXY(x: number, y: number, radius: number, allowCentre = false, mustWalk = true): Point | null {
    const cell = this.randomGrid(x, y, radius, allowCentre, mustWalk);
    return cell && { x: (cell[0] + random.next()) * this.gridSize, y: (cell[1] + random.next()) * this.gridSize };
  }

  /** Leaves out every cell that can be passed by a straight line. All in cells. */
  private straighten(steps: readonly Step[], from: Point, goal: Point, walkable: Walkable): Point[] {
    const places = steps.map(({ x, y }) => ({ x: x + 0.5, y: y + 0.5 }));
    places[0] = goal;
    const path: Point[] = [];
    let corners = 0;
    for (let at = from, left = places.length; left > 0; ) {
      const seen = places.findIndex((place, i) => i < left && isClear(at, place, walkable));
      const next = places[left - 1]!;
      if (seen >= 0) left = seen;
      else if (left === 1 || (left === places.length && corners++ < CORNERS)) {
        const corner = this.cornerTo(at, next, walkable);
        path.push(corner);
        at = corner;
        if (left > 1) continue;
        left = 0;
      } else left--;
      at = places[left]!;
      path.push(at);
    }
    return path;
  }

  /** The corner of a cell on the way to the next, one pixel to the free side. */
  private cornerTo(at: Point, next: Point, walkable: Walkable): Point {
    const x = Math.floor(at.x);
    const y = Math.floor(at.y);
    const right = next.x > at.x;
    const below = next.y > at.y;
    const pixel = 1 / this.gridSize;
    const corner = { x: right ? x + 1 : x, y: below ? y + 1 : y };
    if (walkable(right ? x + 1 : x - 1, y)) corner.x += right ? pixel : -pixel;
    else corner.y += below ? pixel : -pixel;
    return corner;
  }
}

const isClear = (from: Point, to: Point, walkable: Walkable) =>
  BresenhamLine.isAbleToThrough(from.x, from.y, to.x, to.y, walkable).clear;
