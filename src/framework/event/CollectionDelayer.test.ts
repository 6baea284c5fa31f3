/*
 * Checks that a list is refilled over successive frames and that the refill ends by itself. Each
 * test starts from a reset engine and a list of six letters, and reads the items back as one
 * string, so an expected string is the whole list at that moment.
 */
import { beforeEach, expect, test } from 'vitest';
import { frames, List, resetEngine, Rows } from '../../engine';
import { CollectionDelayer } from './CollectionDelayer';

const frame = (count: number) => {
  for (let i = 0; i < count; i++) frames.frame(16);
};
const letters = (text: string) => [...text];

let list: List<string>;
const seen = () => list.rows.items.join('');

beforeEach(() => {
  resetEngine();
  list = new List();
  list.rows.items = letters('abcdef');
});

test.each<[string, atOnce: number, interval: number, after: string[]]>([
  ['WXYZ', 0, 1, ['abcd', 'Wbcd', 'WXcd', 'WXYd', 'WXYZ', 'WXYZ']],
  ['RSTUVWXYZ', 6, 1, ['RSTUVW', 'RSTUVWX', 'RSTUVWXY', 'RSTUVWXYZ', 'RSTUVWXYZ', 'RSTUVWXYZ']],
  ['WXYZ', 1, 2, ['Wbcd', 'Wbcd', 'WXcd', 'WXcd', 'WXYd', 'WXYd']],
  ['', 0, 1, ['', '', '', '', '', '']],
])('"%s" with %i at once, one each %i frames', (items, atOnce, interval, after) => {
  CollectionDelayer.of(list).start(letters(items), atOnce, interval);
  const steps = after.map((_, i) => {
    // The first entry is read before a frame passes, so it shows what start does alone: surplus
    // rows dropped and the atOnce items placed.
    if (i) frame(1);
    return seen();
  });
  expect(steps).toEqual(after);
  frame(10);
  expect([seen(), frames.load]).toEqual([items, 0]);
});

test.each<[string, () => void]>([
  ['other items', () => list.rows.replaceAll(['x'])],
  ['another array', () => (list.rows.items = ['x'])],
  ['another collection', () => (list.rows = new Rows(['x']))],
  ['a stop', () => CollectionDelayer.stop(list)],
])('%s end it', (_, change) => {
  // One frame turns abcd into Wbcd, so the change comes with three letters still to place.
  CollectionDelayer.of(list).start(letters('WXYZ'));
  frame(1);
  change();
  const before = seen();
  frame(5);
  expect([seen(), frames.load]).toEqual([before, 0]);
});
