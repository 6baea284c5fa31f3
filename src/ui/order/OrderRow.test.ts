/*
 * Checks the two functions that choose a row's button and fill its track, each against a table of
 * cases.
 */
import { expect, test } from 'vitest';
import { barFill, type OrderRow, rowState } from './OrderRow';

const row = (own: Partial<OrderRow>) => ({ Experience: 300, Exp: 100, Score: 0, ...own }) as OrderRow;

test.each([
  [1, 1, true, 'done'], [2, 2, true, 'locked'], [3, 2, false, 'ready'], [1, 3, true, 'ready'], [1, 2, false, 'more'],
  // The high side waits, but is not owned.
  [1, 3, false, ''],
] as const)('low %i, high %i, owned %s: %s', (LowState, HighState, IsBuyHigh, state) => {
  expect(rowState(row({ LowState, HighState, IsBuyHigh }))).toBe(state);
});

// Half of `Exp` is 50, so the upper part fills from 250 to 300 points and the lower one from 300
// to 350.
test.each([[250, 0, 0], [275, 0.5, 0], [300, 1, 0], [325, 1, 0.5], [900, 1, 1], [0, 0, 0]])('%i points fill %f and %f of the way', (Score, upper, lower) => {
  expect(barFill(row({ Score }))).toEqual({ upper, lower });
});
