import type { Point } from '../../engine';

/** What the rows of elements say that they are. */
export const ElementType = { MONSTER: 1, CHEST: 2, TRAP: 3, TOWER: 4, BOSS: 5, SPRING: 6 } as const;
/** The state of a trap that somebody has stepped on. */
export const SNAPPED = 4;
/** So many columns and rows has a map. */
export const SIDE = 12;

/** Room for what rises above the highest cells, and around the others. */
const ABOVE = 300;
const BELOW = 240;
const BESIDE = 90;

/** How the cells of the adventure lie: slabs that are seen from one of their corners. */
export class GuildAdvHelp {
  static readonly itemWidth = 180;
  static readonly itemHeight = 110;
  /** Where on a cell its decoration stands, and an element. */
  static readonly desPosY = 72;
  static readonly elePosY = 72;
  static readonly mapWidth = SIDE * GuildAdvHelp.itemWidth + 2 * BESIDE;
  static readonly mapHeight = SIDE * GuildAdvHelp.itemHeight + ABOVE + BELOW;

  static key(col: number, row: number): string {
    return `${col}_${row}`;
  }

  static posOf(col: number, row: number): Point {
    const { itemWidth, itemHeight } = GuildAdvHelp;
    return { x: BESIDE + ((col - row + SIDE - 1) * itemWidth) / 2, y: ABOVE + ((col + row) * itemHeight) / 2 };
  }

  /** The cell that lies at a point of the map. */
  static cellAt({ x, y }: Point): { col: number; row: number } {
    const { itemWidth, itemHeight } = GuildAdvHelp;
    const across = (x - BESIDE) / itemWidth - SIDE / 2, down = (y - ABOVE) / itemHeight;
    return { col: Math.floor(down + across), row: Math.floor(down - across) };
  }
}
