/*
 * Plays the contest shop from outside, tapping tiles and sending orders, then reads the rows on
 * the screen and the state of the played world. The first test covers a refused purchase, a
 * completed one and an answer for another shop; the second covers the refill while the view stays
 * open.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { ShopCtrl } from '../../shop/ShopCtrl';
import { Vmgr } from '../../framework/view/ViewMgr';
import type { GoodsGroup } from '../../shop/shopRows';

test('a purchase changes one good; one for nobles says so, and the page of another shop is not shown', async () => {
  const game = await play({ role: { numbers: { Uid: 12, Grade: 80, Vip: 3, KingCoin: 200 }, texts: { Name: '云中客' } } } as never);
  const view = await game.open('KingShopView'), groups = () => view.ui.list.rows.items as GoodsGroup[];
  const buy = (row: number, tile: number) => game.row('list', row).part<any>(`tile${tile}`).ui.btnBuy.raise('tap');
  expect(groups().map(({ list }) => list.length)).toEqual([3, 3, 1]);
  // The third row holds the last good alone, as the seven goods are grouped 3, 3 and 1.
  buy(2, 1);
  await game.settle();
  expect([game.told.splice(0), game.front]).toEqual([['贵族等级不足'], 'KingShopView']);
  const before = groups().flatMap(({ list }) => list.map(({ leftbuy_cnt }) => leftbuy_cnt));
  buy(0, 1);
  await game.settle();
  game.tap('btnBuy');
  await game.settle();
  Vmgr.getView('RewardView')?.closeSelf();
  const after = groups().flatMap(({ list }) => list.map(({ leftbuy_cnt }) => leftbuy_cnt));
  // Only the first count falls, and 200 coins less the price of 15 leave 185.
  expect([after, game.world.state.role.numbers['KingCoin']]).toEqual([[before[0]! - 1, ...before.slice(1)], 185]);
  ShopCtrl.ins().sendMainUiMsg(1001);
  await game.settle();
  expect(groups()[0]!.shop_no).toBe(1026);
});

test('who waits there sees the shelves filled again', async () => {
  const game = await play({ role: { numbers: { Uid: 12, Grade: 80, KingCoin: 200 } } });
  // Fifteen seconds from here lead past five o'clock, to 5:00:05.
  await game.order('clock 4:59:50');
  const view = await game.open('KingShopView'), left = () => (view.ui.list.rows.at(0) as GoodsGroup).list[1]!.leftbuy_cnt;
  ShopCtrl.ins().sendBuyMsg(1026, 2, 1, 21006);
  await game.settle();
  expect(left()).toBe(0);
  Vmgr.getView('RewardView')?.closeSelf();
  await game.pass(15_000);
  expect(left()).toBe(1);
});
