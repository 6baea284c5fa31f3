/*
 * Opens the purchase window in a played game and checks the largest count it offers and which
 * answers close it.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { ShopModel } from '../ShopModel';
import type { ShopBuyNewPopView } from './ShopBuyNewPopView';

const row = { idx: 2, item_no: 100005, item_cnt: 50, price: 100, price_type: 2 };

// The largest count is what the money pays for, at least 1, cut down to what is left: 250 / 100
// gives 2, while 1000 / 10 gives 100 and is cut to 3. Without `leftbuy_cnt` the window takes 1.
test.each<[string, owned: number, more: object, max: number]>([
  ['without end', 250, { leftbuy_cnt: -1 }, 2],
  ['too dear', 0, { leftbuy_cnt: 5 }, 1],
  ['so many left', 1000, { leftbuy_cnt: 3, price: 10 }, 3],
  ['of a tip', 1000, {}, 1],
  ['for nothing', 0, { leftbuy_cnt: -1, price: 0 }, 9999],
])('the player can choose how many he buys of a good %s', async (_, RealYuanBao, more, max) => {
  const game = await play({ role: { numbers: { RealYuanBao } } });
  const view = (await game.open('ShopBuyNewPopView', { ...row, ...more } as never, 1001, true)) as ShopBuyNewPopView;
  expect([view.max, view.selectedNum, game.text('sellName')]).toEqual([max, 1, '突破石(已拥有：0)']);
});

test('the answer to an earlier purchase leaves the next good open', async () => {
  const game = await play();
  const answer = (shop_no: number, idx: number) => ShopModel.ins().setBought({ shop_no, iinfo: { ...row, idx } as never });
  await game.open('ShopBuyNewPopView', { ...row } as never, 1001);
  // First the same shop with another good, then the same good number in another shop: only both
  // together may close the window.
  answer(1001, 1);
  answer(1009, 2);
  await game.settle();
  expect(game.front).toBe('ShopBuyNewPopView');
  answer(1001, 2);
  await game.settle();
  expect(game.front).not.toBe('ShopBuyNewPopView');
});
