import type { MapGrid } from './MapGrid';

export type Walkable = (x: number, y: number) => boolean;

/** A cell of a way, and the neighbour step that leads to it. */
export interface Step {
  x: number;
  y: number;
  dir: number;
}

interface Cell extends Step {
  /** The search that touched it last; what an older one left says nothing. */
  search: number;
  closed: boolean;
  /** What the way to it costs, and with what is at least still to come. */
  cost: number;
  total: number;
  from: Cell | null;
}

/** From above, clockwise: even steps are straight, odd ones lead over a corner. */
const STEPS_X = [0, 1, 1, 1, 0, -1, -1, -1];
const STEPS_Y = [-1, -1, 0, 1, 1, 1, 0, -1];
const COSTS = [10, 14];

/** Searches the cheapest way over the cells of a grid. */
export class AStar {
  private width = 0;
  private height = 0;
  private cells: Cell[] = [];
  private search = 0;

  initFromMap({ numCols, numRows }: MapGrid): void {
    this.width = numCols;
    this.height = numRows;
    const blank = { dir: 0, search: 0, closed: false, cost: 0, total: 0, from: null };
    this.cells = Array.from({ length: numCols * numRows }, (_, i) => ({
      x: i % numCols,
      y: Math.floor(i / numCols),
      ...blank,
    }));
  }

  /** The steps from the goal back to the first after the start; null where there is no way. */
  getPath(sx: number, sy: number, ex: number, ey: number, walkable: Walkable): Step[] | null {
    if (sx === ex && sy === ey) return null;
    const start = this.cellAt(sx, sy);
    const goal = this.cellAt(ex, ey);
    if (!start) console.log(`寻路的起始位置参数无效：(${sx}, ${sy})`);
    else if (!goal) console.log(`寻路的目的位置参数无效：(${ex}, ${ey})`);
    if (!start || !goal || !walkable(ex, ey)) return null;

    this.search++;
    this.reach(start, null, 0, 0, goal);
    // By their total. The last of a list comes first; a total never falls below that of the cell it was reached from.
    const open: Cell[][] = [];
    open[start.total] = [start];
    for (let total = start.total; total < open.length; ) {
      const cell = open[total]?.pop();
      if (!cell) total++;
      else if (cell === goal) return wayTo(goal);
      else if (!cell.closed) this.spread(cell, open, goal, walkable);
    }
    return null;
  }

  /** Closes a cell and opens those around it. One that is reached more cheaply waits behind its equals. */
  private spread(cell: Cell, open: Cell[][], goal: Cell, walkable: Walkable) {
    cell.closed = true;
    for (let dir = 0; dir < 8; dir++) {
      const next = this.cellAt(cell.x + STEPS_X[dir]!, cell.y + STEPS_Y[dir]!);
      if (!next || !walkable(next.x, next.y)) continue;
      const cost = cell.cost + COSTS[dir & 1]!;
      const isNew = next.search !== this.search;
      if (!isNew && (next.closed || next.cost <= cost)) continue;
      this.reach(next, cell, dir, cost, goal);
      const equals = (open[next.total] ??= []);
      if (isNew) equals.push(next);
      else equals.unshift(next);
    }
  }

  private reach(cell: Cell, from: Cell | null, dir: number, cost: number, goal: Cell) {
    cell.search = this.search;
    cell.closed = false;
    cell.from = from;
    cell.dir = dir;
    cell.cost = cost;
    cell.total = cost + Math.abs(goal.x - cell.x) + 10 * Math.abs(goal.y - cell.y);
  }

  private cellAt(x: number, y: number): Cell | undefined {
    return x >= 0 && x < this.width && y >= 0 && y < this.height ? this.cells[y * this.width + x] : undefined;
  }
}

function wayTo(goal: Cell): Step[] {
  const way: Step[] = [];
  for (let cell = goal; cell.from; cell = cell.from) way.push({ x: cell.x, y: cell.y, dir: cell.dir });
  return way;
}
