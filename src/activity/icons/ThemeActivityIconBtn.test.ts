/*
 * Checks that a tap on the icon lands on the waiting activity's tab. The spy makes DISCOUNT_RED
 * the sole server red point, and it is removed before the check, so a failure leaves no spy
 * behind.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { tappable } from '../../../tests/kit/tapAll';
import { stage } from '../../engine';
import { RedPointModel } from '../../role/RedPointModel';

const DISCOUNT_RED = 35016;

test('the icon of an event opens the first activity where something waits, however far its tab lies', async () => {
  const game = await play({ role: { numbers: { Grade: 30 } } });
  const red = vi.spyOn(RedPointModel.ins(), 'getServerRP').mockImplementation((no) => no === DISCOUNT_RED);
  [...tappable(stage)].find(({ name }) => name === 'feast')!.raise('tap');
  await game.settle();
  red.mockRestore();
  expect(game.part('tabs').selectedItem.title).toBe('满件折扣');
});
