/*
 * Checks the window that the shops of the relic tower and of the ore war share, the smaller
 * windows of the shops, and a tick that the server refuses. Results are read from the screen, from
 * the requests sent and from the state of the sandbox.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { Vclose } from '../../framework/view/ViewMgr';
import { RelicModel } from './RelicModel';

test('the shops of the relic tower and of the ore war share a window', async () => {
  const game = await play({ role: { numbers: { Grade: 80, jetpower: 5000 } } });
  await game.open('OreShopView', 1021);
  // Shop 1021 stands on index 1, because the ore shop 1022 comes first.
  expect([game.part('tabs').selectedIndex, game.text('lblStage'), game.shows('btnJump'), game.shows('subTabs')])
    .toEqual([1, '当前法宝器灵等级：0级', true, false]);
  game.row('tabs', 0).tap();
  await game.settle();
  expect([game.text('lblStage'), game.shows('btnJump')]).toEqual(['当前圣神试炼层数：1章0关', false]);
  // Marks where the log of requests stands, so that just those caused by the news are compared: a
  // single one, for the shop on the screen.
  const asked = game.sent(133).length;
  RelicModel.ins().postUnLock({} as never);
  await game.settle();
  expect(game.sent(133).slice(asked)).toEqual([{ shop_no: 1022 }]);
});

test('whatever is tapped in smaller windows of the shops leads back', async () => {
  const game = await play({ role: { numbers: { Grade: 80, Cash: 1e6, RealYuanBao: 1e4 } } });
  await game.open('ShopView', 1001);
  Vclose('ShopView');
  expect(await tapAll(game, 'ShopLockHero')).toContain('btnNone');
  expect(await tapAll(game, 'ShopFastSettingView')).toContain('cbxBuy');
  expect(await tapAll(game, 'ShopLockShoping')).toContain('btnWish');
  expect(await tapAll(game, 'DotMoreView')).toContain('btnBuy');
  expect([game.world.state.shopWishes.ticked.length > 0, game.told]).toEqual([true, []]);
});

test('where the server refuses, a good is not ticked', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } });
  await game.open('ShopFastSettingView');
  // The state before the tap is noted, as the refusal has to leave the box exactly there.
  const box = () => game.row('list', 0).part('cbxBuy').selected, before = box();
  game.world.player.visit!.troubles.set(1567, 'no');
  game.row('list', 0).tap('cbxBuy');
  await game.settle();
  expect(box()).toBe(before);
});
