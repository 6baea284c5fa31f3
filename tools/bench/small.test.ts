/*
 * Expects the middle by size, not by place: 5, not 1.
 */
import { expect, test } from 'vitest';
import { median } from './figures';

test('the middle of an uneven number of values is one of them', () => {
  expect(median([9, 1, 5])).toBe(5);
});
