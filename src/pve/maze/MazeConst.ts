/** What is on a cell. From `BOSS` on it is an enemy, whose kind is counted from 1. */
export const CellType = { EMPTY: 0, CAMP: 1, SHOP: 2, MERCENARIES: 3, DARK: 4, BOSS: 5 } as const;

/** What is known of a cell, by what is on it. */
export interface PassInfo {
  emptyInfo?: object;
  campInfo?: { campId?: number };
  shopInfo?: object;
  hireInfo?: object;
  darkInfo?: object;
  battInfo?: { score: number };
}

/** The entry of a cell of that type. */
export const MazeTypeInfoKey: Readonly<Record<number, keyof PassInfo>> = {
  0: 'emptyInfo', 1: 'campInfo', 2: 'shopInfo', 3: 'hireInfo', 4: 'darkInfo', 5: 'battInfo', 6: 'battInfo', 7: 'battInfo', 8: 'battInfo',
};

/** How high the stars stand over an enemy, by his kind. */
export const MazeStarY: Readonly<Record<number, number>> = { 1: 54, 2: 36, 3: 12, 4: 48 };

/** The fight type. */
export const MAZE_FIGHT = 5;
/** The type of its tasks. */
export const MAZE_TASKS = 63;
