/*
 * Plays the taking back of missed rewards against the sandbox server, whose clock the tests turn
 * forward. They follow the list over two days, a purchase that is confirmed only after the daily
 * reset, and the countdown to that reset.
 */
import { expect, test } from 'vitest';
import { countUse, Daily } from '../../../sandbox/welfare/find';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { DateUtils } from '../../framework/util/DateUtils';
import { DAY } from '../../framework/util/seconds';
import { Span } from '../../framework/util/timeStyles';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { FindCtrl } from './FindCtrl';
import { FindModel } from './FindModel';

test('what was not used up yesterday can be taken back once, in part or for diamonds, until the next day', async () => {
  const game = await play({ role: { numbers: { Grade: 30, RealYuanBao: 100 } } }), { world, player } = game.world;
  expect(FindModel.ins().isOpen()).toBe(false);
  // One sweep is used, so entry 2 has 1 left to take back; on a day without any it has 2, as the
  // end of this test shows.
  world.change(() => countUse(player, Daily.SWEEP, 1));
  world.turnOn(DAY);
  await game.pass(61_000);
  await game.open('FindView');
  expect(FindModel.ins().mainData.list).toEqual([{ id: 1, count: 1 }, { id: 2, count: 1 }, { id: 3, count: 2 }]);
  game.row('list', 0).tap('btnPart');
  await game.settle();
  expect(game.part('list').rows.items.map(({ ItemNo, Num }: PropItemInfo) => [ItemNo, Num])).toEqual([[10041, 1]]);
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.settle();
  Vclose('RewardView');
  await game.settle();
  // Entry 1 has left the list by now, so row 1 is entry 3, with a count of 2 for 30 diamonds.
  game.row('list', 1).tap('btnWhole');
  await game.settle();
  expect(game.text('labText')).toBe('是否花费30找回全部奖励？');
  Vmgr.getView('ConfirmBuyUseMonWin')!.btns[1]!.raise('tap');
  // Entry 1 was already taken for free, so asking for the whole of it is refused and costs
  // nothing: 100 - 30 leaves 70.
  FindCtrl.ins().sendGetReward(1, true, 1);
  await game.settle();
  expect([player.state.role.numbers['RealYuanBao'], FindModel.ins().mainData.list, game.told]).toEqual([70, [{ id: 2, count: 1 }], ['没有可以找回的奖励']]);
  world.turnOn(DAY);
  await game.pass(61_000);
  // Entry 2 still had 1 left over, yet it stands at 2 and not at 3: what isn't taken back lapses
  // with the next day.
  expect(FindModel.ins().mainData.list.map(({ count }) => count)).toEqual([1, 2, 2]);
});

test('who was asked for a price before five in the morning pays no other one after it', async () => {
  const find = { day: 0, used: {}, missed: { 3: 1 } }, game = await play({ role: { numbers: { Grade: 30, RealYuanBao: 100 } }, find });
  const { world, player } = game.world;
  // Adding three hours makes the day begin at 21:00 UTC, which is 05:00 at UTC+8. The clock stops
  // 5 seconds before that, and the 10 seconds below carry it past the reset while the question is
  // still open.
  world.turnOn(DAY - ((world.now + 3 * 3600) % DAY) - 5);
  await game.open('FindView');
  game.row('list', 0).tap('btnWhole');
  await game.pass(10_000);
  Vmgr.getView('ConfirmBuyUseMonWin')!.btns[1]!.raise('tap');
  await game.settle();
  expect([player.state.role.numbers['RealYuanBao'], game.told]).toEqual([100, ['可找回的次数已更新，请重新确认']]);
});

test('it counts down to five in the morning, and everything can be tapped', async () => {
  const game = await play({ role: { numbers: { Grade: 30 } }, find: { day: 0, used: {}, missed: { 1: 1, 2: 2 } } }), { world } = game.world;
  await game.open('FindView');
  // A little later it is still the same hour.
  const left = DAY - ((world.now + 3 * 3600) % DAY) - 30;
  expect(game.text('labTime')).toContain(DateUtils.getFormatBySecond(left, Span.TWO_UNITS).slice(0, 4));
  expect(await tapAll(game, 'FindView')).toEqual(expect.arrayContaining(['btnRule', 'btnPart']));
});
