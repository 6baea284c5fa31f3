/*
 * Checks risingStones against small sets of worn and free stones, with the expected marks listed
 * in the same order as the calls.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { risingStones } from './starStones';

// By their names: suit stones of two suits, some of them rarer, and cores.
const NOS = { a21: 140001, a21rare: 140014, a31: 140003, b12: 140005, b12rare: 140002, core4: 140017, core6: 140018 } as const;

/**
 * A worn stone gets its place as ArmyStarsPos and a free one has none, which is how risingStones
 * tells them apart. Object keys are strings, hence the Number.
 */
const stones = (worn: Record<number, keyof typeof NOS>, free: (keyof typeof NOS)[]) => [
  ...Object.entries(worn).map(([place, name]) => ({ ItemNo: NOS[name], ArmyStarsPos: Number(place) })),
  ...free.map((name) => ({ ItemNo: NOS[name] })),
] as BagItemInfo[];

test('which places could hold something better', async () => {
  await play();
  const every = (mark: object) => Object.fromEntries([1, 2, 3, 4, 5, 6].map((place) => [place, mark]));
  // All places but 2, for the case where a21 is worn there and a31 is free: place 2 would only
  // rise by a rarer stone of its own pair, while the five empty ones can take a31.
  const { 2: _, ...others } = every({ 1: true, 3: true });
  expect([
    risingStones([]),
    risingStones(stones({}, ['a21'])),
    risingStones(stones({ 2: 'a21' }, ['a21'])),
    risingStones(stones({ 2: 'a21' }, ['a21rare'])),
    risingStones(stones({ 2: 'a21' }, ['a31'])),
    risingStones(stones({}, ['core4'])),
    risingStones(stones({ 7: 'core4' }, ['core4'])),
    risingStones(stones({ 7: 'core4' }, ['core6'])),
  ]).toEqual([{}, every({ 1: true, 2: true }), {}, { 2: { 1: true, 2: true } }, others, { 7: true }, {}, { 7: true }]);
});
