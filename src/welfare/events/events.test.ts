/*
 * Checks two small models, one through a message pushed by the sandbox server, the other by
 * calling it directly.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { FocusGiftModel } from './FocusGiftModel';
import { HalfMonthModel } from './HalfMonthModel';

test('the gift for followers is there just as long as the server offers it', async () => {
  const game = await play(), isThere = () => FocusGiftModel.ins().isShowFocusGift(), seen = [isThere()];
  // The first look was taken before any message; then 1 turns the gift on and 0 turns it off
  // again.
  for (const openType of [1, 0]) {
    game.world.player.push(2440, { openType });
    await game.settle();
    seen.push(isThere());
  }
  expect(seen).toEqual([false, true, false]);
});

test('days of the half month count from 1', async () => {
  await play();
  const model = HalfMonthModel.ins();
  expect(model.getDaySta(1)).toBeUndefined();
  model.postHalfMonthAll({ ginfo: [{ type: 2 }, { type: 1 }] });
  expect([model.getDaySta(1), model.getDaySta(2)]).toEqual([2, 1]);
});
