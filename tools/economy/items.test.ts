import { expect, test } from 'vitest';
import { itemFlows } from './items';

const GROWTH = /Star|Baptize|Grade|Streng|Refine|Chip/;

test('what heroes, wares and blessings grow by can be had', () => {
  expect(itemFlows().filter(({ from, use }) => !from.length && use.some((one) => GROWTH.test(one))).map(({ name }) => name)).toEqual([]);
});
