import type { themeactivity } from '../../../build/types/messages';
import type { Chest } from '../../ui/reward/ChestBox';
import { onPaper } from '../../ui/kit/look';

/** The scenery behind a page, from the top of the screen on. It is higher than most screens, and keeps its form. */
export const scenery = <S extends string>(source: S) => ({ is: 'Picture', left: 0, right: 0, top: -84, height: 1560, source }) as const;

/** How far the player is, and what that brings: `labCount` and `chests`. */
export const grpGoals = {
  is: 'Card', left: 14, right: 14, bottom: 156, height: 150, parts: {
    labCount: { is: 'Label', ...onPaper.strong, size: 22, left: 22, top: 12 }, chests: { is: 'ChestBar', left: 26, right: 26, top: 36 },
  },
} as const;

export const chestsOf = (steps: readonly themeactivity.TreeStep[] = []): Chest[] =>
  steps.map(({ progress: at, reward_no: rewId, is_taken: isTaken }) => ({ at, rewId, isTaken }));

const COLUMNS = 3;
const [CELL, GAP] = [124, 40];
/** From one day to the next. */
const STEP = CELL + GAP;

/** Days, three in a row. */
export const days = { is: 'List', midX: 0, midY: 0, width: 3 * CELL + 2 * GAP, grid: { columns: COLUMNS, gap: GAP, gapY: 14 } } as const;

/** A last row that isn't full stands in the middle: so far its days move. */
export function indentOf(index: number, count: number): number {
  const last = count % COLUMNS;
  return last && index >= count - last ? ((COLUMNS - last) * STEP) / 2 : 0;
}
