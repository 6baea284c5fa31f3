/*
 * Opens a window, counts the rows of a page's own list, turns to page 0 and back, and compares the
 * counts.
 */
import { expect, test } from 'vitest';
import type { WindowName } from '../../src/framework/view/windows';
import { play } from './play';

test.each<[WindowName, page: number, ways: string]>([['HeroRareView', 1, 'topBtn'], ['AppointFightMainView', 1, 'listWays']])(
  '%s: page %i has its own tabs also when the player comes back to it', async (window, page, ways) => {
    const game = await play({}, { account: 'gods' }), turn = async (to: number) => {
      game.row('tabs', to).tap();
      await game.settle();
    };
    await game.open(window);
    await turn(page);
    const count = game.part(ways).rows.length;
    await turn(0);
    await turn(page);
    // Equal counts alone would also pass with an empty list both times, so more than one row is
    // required.
    expect([count > 1, game.part(ways).rows.length]).toEqual([true, count]);
  },
);
