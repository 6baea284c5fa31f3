/*
 * Checks the halo rules in two steps: checkHaloOpenTypes alone against a table of needs and camps,
 * then haloOf, which also chooses among several halos. Camps 5 and 6 are the jokers that fill up
 * the others.
 */
import { expect, test } from 'vitest';
import { checkHaloOpenTypes, haloOf } from './halo';

const countsOf = (camps: readonly number[]) => {
  const counts = new Map<number, number>();
  for (const camp of camps) counts.set(camp, (counts.get(camp) ?? 0) + 1);
  return counts;
};

test.each([
  ['one joker', [[1, 4]], [1, 1, 1, 5, 6], true],
  ['both jokers', [[1, 5]], [1, 1, 1, 5, 6], true],
  ['nobody of his own, one joker of each camp', [[2, 2]], [1, 1, 1, 5, 6], false],
  ['nobody of his own, two of one joker camp', [[2, 2]], [1, 1, 1, 5, 5], true],
  ['dark is no light', [[5, 2]], [5, 6, 6], false],
  ['three and two of any', [[0, 3], [0, 2]], [1, 1, 1, 2, 2], true],
  ['three and two with a joker', [[0, 3], [0, 2]], [1, 1, 6, 2, 2], true],
  ['three and two of three camps', [[0, 3], [0, 2]], [1, 1, 3, 2, 2], false],
] as const)('halo of %s', (_, needs, camps, holds) => {
  // Camp 0 leaves the field out, which makes it a need that any one camp may meet.
  const types = needs.map(([Camp, CampHeroCnt]) => ({ ...(Camp && { Camp }), CampHeroCnt }));
  expect(checkHaloOpenTypes(types, countsOf(camps))).toBe(holds);
});

test('the best halo counts; the assist and those who stand nowhere do not', () => {
  const row = { ClSort: 1, Icon: 1, HaloTermTips: '' };
  const halos = {
    1: row,
    11: { ...row, AttrSort: 9, OpenType: [] },
    12: { ...row, AttrSort: 2, OpenType: [{ Camp: 1, CampHeroCnt: 2 }] },
    13: { ...row, AttrSort: 3, OpenType: [{ Camp: 1, CampHeroCnt: 3 }] },
  };
  const at = (...camps: number[]) => camps.map((camp, i) => ({ camp, pos: i + 1 }));
  expect(haloOf([1, 1, 1], halos)).toEqual({ id: 13, lightDarkNum: 0 });
  // Only the two at places 1 and 2 count. With the other two there would be four of camp 1, and
  // halo 13 would win.
  expect(haloOf([...at(1, 1), { camp: 1, pos: 6 }, { camp: 1, pos: 0 }], halos)).toEqual({ id: 12, lightDarkNum: 0 });
  expect(haloOf(at(5, 5, 5, 5, 6), halos)).toEqual({ id: 11, lightDarkNum: 5 });
  // Without a dark one halo 11 fails, and three of the five light ones fill up camp 1 for halo 13.
  expect(haloOf(at(5, 5, 5, 5, 5), halos).id).toBe(13);
});
