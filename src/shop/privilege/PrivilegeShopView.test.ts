/*
 * Tests the privilege shop from the order of its list to buying and reminding, mostly by opening
 * windows and tapping in a sandbox game. Rows are found through the model by shop_id, because
 * their places depend on what was bought and how long it runs.
 */
import { expect, test } from 'vitest';
import { setNumber } from '../../../sandbox/role/role';
import { charge } from '../../../sandbox/shop/orders';
import { play } from '../../../tests/kit/play';
import { Vmgr } from '../../framework/view/ViewMgr';
import { PrivilegeShopHelper } from './PrivilegeShopHelper';
import { PrivilegeShopModel } from './PrivilegeShopModel';

const won = { campaign: { won: 22, last: 0, taken: [1, 2] }, role: { numbers: { Grade: 60 } } };
const names = (ids: readonly number[]) => ids.map((id) => PrivilegeShopHelper.getWishingPondDrawCnfByType(id)!.Name2);

test('what was never bought comes first by rank, then what runs, the shorter before the longer, then what has ended', async () => {
  const game = await play(won), { now } = game.world.world, model = PrivilegeShopModel.ins();
  const unlimited = { limit_cnt: -1, permanent_cnt: 0 };
  // With left at 0 the end_time stays 0, meaning no time at all; otherwise it lies that far ahead
  // of now.
  const row = (shop_id: number, buy_cnt: number, left = 0) => ({ shop_id, buy_cnt, ...unlimited, end_time: left && now + left });
  model.onPrivilegeSuc({ shop_info: [row(7, 0), row(2, 0), row(5, 1, 1000), row(6, 1, 500), row(9, 1)] });
  // 2 and 7 were never bought, so rank decides between them; 6 with 500 left goes before 5 with
  // 1000; 9 was bought but has no time left and ends the list.
  expect(names(model.getInfo().map(({ shop_id }) => shop_id))).toEqual(names([2, 7, 6, 5, 9]));
});

test('one for diamonds and a weekly pack for money: both show at once how long it lasts', async () => {
  // Number 2 has long run out and is one purchase short of lasting for ever; number 7 has reached
  // its count.
  const game = await play({ ...won, privileges: { 2: { count: 11, end: 1 }, 7: { count: 12, end: 4e9 } } });
  game.world.world.change(() => setNumber(game.world.player, 'RealYuanBao', 700));
  await game.open('PrivilegeShopView');
  const text = (id: number) => game.row('list', PrivilegeShopModel.ins().getInfoById(id)[0]);
  /** Past the rewards that are shown. */
  const back = async () => {
    while (game.front !== 'PrivilegeShopView') Vmgr.close(game.front as 'PrivilegeShopView');
    await game.settle();
  };
  // One more purchase makes this one last for ever; that one does already.
  expect([text(2).text('labTime'), text(2).shows('btnBuy'), text(7).text('labTime'), text(7).shows('btnBuy')])
    .toEqual(['持续时间:永久', true, '持续时间:永久', false]);
  text(5).tap('btnBuy');
  await game.settle();
  await back();
  // Of the 700 diamonds 20 are left, so the price was 680. Either 30 or 29 days will do, since
  // some time may have passed since the purchase.
  expect([text(5).text('labTime'), game.world.state.role.numbers['RealYuanBao']]).toEqual([expect.stringMatching(/^持续时间:(30|29)天$/), 20]);
  game.world.world.change(() => charge(game.world.player, 2401));
  await game.settle();
  await back();
  // Number 1 is the pack that comes back, so its countdown has other words than that of a
  // privilege.
  expect(text(1).text('labTime')).toMatch(/^刷新倒计时:\d(天|小时)/);
  expect(() => charge(game.world.player, 2401)).toThrow();
});

test('who has too few diamonds is led to where they are sold', async () => {
  const game = await play(won);
  await game.open('PrivilegeShopView');
  game.row('list', PrivilegeShopModel.ins().getInfoById(5)[0]).tap('btnBuy');
  await game.settle();
  // The row itself compares the price with what the player has, so message 479 is never sent.
  expect([game.told, game.sent(479)]).toEqual([['钻石不足'], []]);
});

test('one that has run out reminds once, and never again where the player does not want it', async () => {
  const game = await play({ ...won, privileges: { 2: { count: 1, end: 1 }, 5: { count: 1, end: 1 } } });
  // The list is static and outlives a single game, so entries left by an earlier test would
  // silence the reminders here.
  PrivilegeShopHelper.onceLoginTypes.length = 0;
  const remind = async (id: number) => {
    PrivilegeShopHelper.checkOpenTipsView(id);
    await game.settle();
    return game.front === 'PrivilegeShopTipsView';
  };
  await game.open('FastHookView');
  expect([game.front, game.text('labTitle2')]).toEqual(['PrivilegeShopTipsView', '快速挂机特权已过期']);
  game.tap('btnCancel');
  await game.settle();
  // 2 was closed a moment ago and is noted as reminded, 7 was never bought, and 5 has run out
  // without a reminder so far.
  expect([await remind(2), await remind(7), await remind(5)]).toEqual([false, false, true]);
  game.tap('ckNoTips');
  game.tap('btnBuy');
  await game.settle();
  // Emptying the list stands in for a new start. What keeps 5 quiet now can only be the saved
  // tick.
  PrivilegeShopHelper.onceLoginTypes.length = 0;
  expect([game.front, await remind(5)]).toEqual(['PrivilegeShopView', false]);
});
