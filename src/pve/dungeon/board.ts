/** The board of the dungeon: where its tiles lie, and who stands on them. */

export const MAP_ROW = 5;
export const MAP_COL = 5;
export const TILE = { width: 132, height: 120, gap: 5 } as const;

interface Place {
  row: number;
  col: number;
}

/** By seq: the guards, and the boss in their middle. */
export const monsterPos: Readonly<Record<number, Place>> = {
  1: { row: 4, col: 2 }, 2: { row: 2, col: 2 }, 3: { row: 2, col: 4 }, 4: { row: 4, col: 4 }, 5: { row: 3, col: 3 },
};

export const tileAt = ({ row, col }: Place): number => (row - 1) * MAP_COL + col;

export function placeOf(tileNo: number): Place {
  const row = Math.floor((tileNo - 1) / MAP_COL) + 1;
  return { row, col: tileNo - (row - 1) * MAP_COL };
}

export const TILES: readonly number[] = Array.from({ length: MAP_ROW * MAP_COL }, (_, i) => i + 1);
