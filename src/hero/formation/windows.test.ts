/*
 * Lets `tapAll` work through two line-up windows and expects a certain name among what it returns
 * for each.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';

test('every window around a line-up leads on, and back', async () => {
  const game = await play();
  expect(await tapAll(game, 'ArraySystemView')).toContain('comHalo');
  // The second window needs a line-up to open with: one hero against one enemy.
  const display = { battle_type: 1, owarlist: [{ hero_id: 1, pos: 1 }], ewarlist: [{ enemy_id: '9', no: 5001, pos: 1, grade: 1, rare: 2 }] };
  expect(await tapAll(game, 'ArrayView', display as never)).toContain('leftHalo');
});
