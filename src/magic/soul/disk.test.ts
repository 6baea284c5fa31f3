/*
 * Checks the rules of rings, lines and refunds on small disks built by hand, and then the tables
 * behind them. `on` and `core` put pieces and core slots on real places from the `Ring` table, so
 * the numbers in the lines refer to the same places. The last test walks through all heroes and
 * gathers the gaps in the data.
 */
import { beforeAll, expect, test } from 'vitest';
import { ready } from '../../../sandbox/battle/ready';
import { tables } from '../../../sandbox/data';
import { isLineLit, ringState, spentOnPiece, spentOnPlate } from './disk';

const [FIRE, WIND, WATER, EARTH] = [160001, 160002, 160003, 160004];
const HERO = 1001;

beforeAll(ready);

/** The pieces on the places of a ring, in order. */
const on = (ring: number, ...nos: number[]) => nos.map((ItemNo, i) => ({ ItemNo, Pos: tables.Ring[ring]!.Pos[i]! }));
/**
 * Lines that end on ring 5 read their element from the slots, not from the pieces, so the core is
 * built as kinds.
 */
const core = (...kinds: number[]) => kinds.map((kind, i) => ({ pos: tables.Ring[5]!.Pos[i]!, kind }));

// Ring 1 brings fire itself. Wind, water and earth therefore complete it, while fire, wind and
// water give three pieces but only three different elements.
test('a ring needs all four elements, its own among them', () => {
  const cases: [pieces: number[], isActive: boolean][] = [
    [[WIND, WATER, EARTH], true], [[WIND, WATER], false], [[WIND, WIND, WATER], false], [[FIRE, WIND, WATER], false],
    [[WIND, FIRE, WATER, EARTH], true], [[WIND, WIND, WATER, WATER], false],
  ];
  for (const [nos, isActive] of cases) {
    expect(ringState(1, { heroNo: HERO, grade: 1, slots: [], pieces: on(1, ...nos) }).isActivate, `${nos}`).toBe(isActive);
  }
  // These three would complete ring 2, but grade 1 has not opened it, so not even its pieces are
  // listed.
  expect(ringState(2, { heroNo: HERO, grade: 1, slots: [], pieces: on(2, FIRE, WATER, EARTH) })).toEqual({ isActivate: false, items: [] });
});

test('a line is lit between two of one element, on rings that are active', () => {
  const first = on(1, WIND, WATER, EARTH), second = on(2, WATER, FIRE, EARTH);
  const disk = { heroNo: HERO, grade: 2, slots: core(1604, 1601, 1602, 1603), pieces: [...first, ...second] };
  // The third digit is the ring: 1012 and 1021 both hold water, 1011 and 1022 hold wind and fire,
  // and 1013 matches the first core slot, 1604.
  expect([isLineLit([1012, 1021], disk), isLineLit([1011, 1022], disk), isLineLit([1013, 1051], disk)]).toEqual([true, false, true]);
  // Without its water, ring 2 has two pieces left and goes dark, so its earth at 1023 no longer
  // counts.
  const dark = { ...disk, pieces: [...first, ...second.slice(1)] };
  expect([disk, dark].map((one) => isLineLit([1013, 1023], one))).toEqual([true, false]);
  expect(isLineLit([1013, 1051], { ...disk, slots: [] })).toBe(false);
});

test('what was paid comes back, up to the level that is left', () => {
  expect([spentOnPiece(4, 1), spentOnPlate(1)]).toEqual([[], []]);
  // Level 4 has paid for the steps at 1, 2 and 3; the row of the level itself is not yet spent.
  expect(spentOnPiece(4, 4)).toEqual([{ tagtype: 'item', no: 201001, count: 12 + 24 + 36 }]);
  expect(spentOnPlate(4)).toEqual([{ tagtype: 'cash', count: 1_200_000 }, { tagtype: 'item', no: 201002, count: 170 }]);
});

test('the tables know every hero who can have a disk, at each grade and rarity', () => {
  const { HeroData, GodSoulConf, GodPlateUpGrade, RingUnlock, CoreRare, CoreSuit, ShenHun, Ring } = tables;
  const elements = Object.values(Ring).flatMap(({ Fix }) => Fix ?? []);
  const missing: string[] = [];
  // Collects instead of failing at once, so that one run names all the gaps.
  const need = (isThere: unknown, what: string) => void (isThere || missing.push(what));
  for (const [no, { MaxRare, Name }] of Object.entries(HeroData)) {
    // Nobody else may reach the rank that opens the page.
    if (MaxRare < GodSoulConf.HeroRare) {
      need(MaxRare < GodSoulConf.OpenCondition.Rare, `${Name} opens a disk that he cannot have`);
      continue;
    }
    for (const grade of Object.keys(GodPlateUpGrade)) need(RingUnlock[Number(no)]?.[Number(grade)], `${Name}: rings at grade ${grade}`);
    for (const kind of elements) need(ShenHun[Number(no)]?.[kind], `${Name}: element ${kind}`);
    const cores = CoreRare[Number(no)] ?? {};
    need(Object.keys(cores).length, `${Name}: a core`);
    for (const [rare, { NextRare, Condition }] of Object.entries(cores)) {
      need(CoreSuit[Number(rare)], `the wash of a core of rarity ${rare}`);
      // A core without `NextRare` is the last one. Any other needs an existing successor and a
      // hero rank that this hero can reach.
      need(!NextRare || (cores[NextRare] && Condition && Condition.HeroRare <= MaxRare), `${Name}: a way on from core ${rare}`);
    }
  }
  expect(missing).toEqual([]);
});
