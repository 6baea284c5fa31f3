/*
 * Shares are rounded up: 1 vote of 300 reads 1%.
 */
import { expect, test } from 'vitest';
import { inPercent } from './inPercent';

test.each([[7, 100, '7%'], [1, 300, '1%'], [0, 9, '0%'], [9, 9, '100%']])('%i votes of %i are %s', (votes, all, shown) => {
  expect(inPercent((100 * votes) / all)).toBe(shown);
});
