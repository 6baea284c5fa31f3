/*
 * Checks the order in which `joined` applies matrices, and how `ToneTable` shares, counts and
 * frees its places, with numbers that can be worked out by hand.
 */
import { expect, test } from 'vitest';
import { GREY, joined, TONES, ToneTable } from './tones';

const half = [0.5, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0, 1, 0];
const brighter = [1, 0, 0, 0, 100, 0, 1, 0, 0, 100, 0, 0, 1, 0, 100, 0, 0, 0, 1, 0];

test('joined matrices do what both do one after the other', () => {
  // Brightening first gives (c + 100) * 0.5 = 0.5c + 50; halving first gives 0.5c + 100.
  expect(joined(brighter, half).slice(0, 5)).toEqual([0.5, 0, 0, 0, 50]);
  expect(joined(half, brighter).slice(0, 5)).toEqual([0.5, 0, 0, 0, 100]);
});

test('the same colours share a place, and the last to go gives it back', () => {
  const table = new ToneTable();
  const grey = table.take(null, true, null)!;
  expect(table.take(null, true, null)).toBe(grey);
  expect(table.take(null, false, [GREY])).toBe(grey);
  const inner = table.take(grey, false, [half])!;
  // The own matrix applies before the grey around it: 0.3 * 0.5 and 0.6 * 0.5.
  expect(inner.matrix.slice(0, 2)).toEqual([0.15, 0.3]);
  expect(table.take(grey, false, null)).toBe(grey);

  // Four takes returned `grey`; the one for `inner` counted only for `inner`.
  for (let i = 0; i < 4; i++) table.give(grey);
  const next = table.take(null, false, [brighter])!;
  expect(next.index).toBe(grey.index);
  expect(table.values[next.index * 20 + 16]).toBeCloseTo(100 / 255);
});

test('a full table says so and takes again when there is room', () => {
  const table = new ToneTable();
  const tint = (i: number) => [[i, ...half.slice(1)]];
  // One less than `TONES`, as place 0 is not handed out.
  const taken = Array.from({ length: TONES - 1 }, (_, i) => table.take(null, false, tint(i))!);
  expect(new Set(taken.map((tone) => tone.index)).size).toBe(TONES - 1);
  expect(table.take(null, true, null)).toBeUndefined();
  table.give(taken[5]!);
  expect(table.take(null, true, null)!.index).toBe(taken[5]!.index);
});
