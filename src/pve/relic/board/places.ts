const COLUMNS = 5;
const LEFT = 24;
const STEP = 134;
const ROW = 200;
/** Room for the bars of the window. */
const ABOVE = 390;
const BELOW = 470;
const LAST = { x: 210, height: 250 };
/** A path runs a little up and down. */
const WAVE = 18;
const STAIR_UP = 104;

/** How high the board of so many cells is, besides its first one. */
export const sizeOf = (steps: number): number => ABOVE + LAST.height + Math.ceil(steps / COLUMNS) * ROW + BELOW;

/** Where a cell lies, counted from 0, or the stair that leads on from it. Rows run to and fro; the last cell stands above them all. */
export function placeOf(index: number, last: number, isStair = false): { x: number; y: number } {
  if (index === last) return { x: LAST.x, y: ABOVE };
  const row = Math.floor(index / COLUMNS), along = index % COLUMNS, column = row % 2 ? COLUMNS - 1 - along : along;
  const x = LEFT + STEP * column, y = sizeOf(last) - BELOW - (row + 1) * ROW + (along % 2 ? WAVE : 0) + ROW / 2;
  return isStair ? { x, y: y - STAIR_UP } : { x, y };
}
