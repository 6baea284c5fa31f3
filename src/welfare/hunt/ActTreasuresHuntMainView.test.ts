/*
 * Plays the hunt windows against the sandbox world and checks prices, boxes, changes of the prize
 * and the turn of the day. Before each test a new game starts with the same purse, so the numbers
 * in the tests can be worked out from it. Most steps tap or send a request and then settle,
 * because the answers must have arrived before the texts are read.
 */
import { beforeEach, expect, test } from 'vitest';
import { amountOf, give } from '../../../sandbox/bag/bag';
import { nextDay } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { Conf } from '../../framework/config/Conf';
import { Vclose } from '../../framework/view/ViewMgr';
import { ActTreasuresHuntCtrl } from './ActTreasuresHuntCtrl';

const TICKET = 10014;

let game: Game;
// The 60 tickets pay for ten draws at 28 and ten more at 30, which leaves 2. The 5 diamonds are
// too few for a paid change of the prize.
beforeEach(async () => {
  game = await play({ role: { numbers: { Grade: 50, RealYuanBao: 5 } } });
  game.world.world.change(() => give(game.world.player, TICKET, 60));
  await game.settle();
});
const held = () => amountOf(game.world.player, TICKET);

// Ten draws cost 1 + 9 * 3 = 28 while the cheap one is left, so 32 tickets remain and the next
// draw takes 3. Three requests for box 0 end in one opening and one message, and the last two
// requests for draws take 30 tickets once.
test('draws cost what the buttons say, and their rewards what the next one takes; boxes open once', async () => {
  await game.open('ActTreasuresHuntMainView');
  expect([game.text('labCost1'), game.text('labCost2')]).toEqual(['60/1', '60/28']);
  game.tap('btnTen');
  await game.settle();
  expect([held(), game.front, game.text('labCost')]).toEqual([32, 'RewardView', '32/3']);
  Vclose('RewardView');
  for (let i = 0; i < 2; i++) ActTreasuresHuntCtrl.ins().requestBox(1, 0);
  await game.settle();
  ActTreasuresHuntCtrl.ins().requestBox(1, 0);
  ActTreasuresHuntCtrl.ins().requestLottery(1, 10);
  ActTreasuresHuntCtrl.ins().requestLottery(1, 10);
  await game.settle();
  expect([game.told, held(), game.world.state.hunt[1]!.opened]).toEqual([['奖励尚未达成，或已经领取'], 2, [0]]);
});

// The second request goes straight to the controller, past the window that asks for consent. It is
// refused, so the prize stays at 2.
test('the first change of the grand prize is free, the next one wants diamonds', async () => {
  await game.open('ActTreasuresHuntMainView');
  game.tap('btnRefresh');
  await game.settle();
  ActTreasuresHuntCtrl.ins().requestRefresh(1);
  await game.settle();
  expect([game.world.state.hunt[1]!.prize, game.told]).toEqual([2, ['货币不足']]);
});

test('each hunt shows its own ticket beside the diamonds, however often the player turns', async () => {
  await game.open('ActTreasuresHuntMainView');
  for (const kind of [1, 0]) game.row('tabs', kind).tap();
  await game.settle();
  expect(game.text('dgMoney')).toBe('5 60');
});

test('a new day begins while the window is open: its first draw is cheap again, and a change of the prize free', async () => {
  const { world } = game.world;
  // Puts the clock three seconds before the new day, so that the 6000 ms passed below cross it.
  world.turnOn(nextDay(world) - world.now - 3);
  await game.open('ActTreasuresHuntMainView');
  for (const button of ['btnOne', 'btnRefresh']) game.tap(button);
  await game.settle();
  Vclose('RewardView');
  expect(game.text('labCost1')).toBe('59/3');
  await game.pass(6000);
  expect(game.text('labCost1')).toBe('59/1');
  game.tap('btnRefresh');
  await game.settle();
  // The hunt window is still in front, so no consent was asked: both changes were free, and the
  // prize went from 1 to 2 and then to 3.
  expect([game.front, game.world.state.hunt[1]!.prize]).toEqual(['ActTreasuresHuntMainView', 3]);
});

test('rates stand two in a row; of an odd number the last one stands alone, and no kind means the first', async () => {
  // Without the eighth rate seven are left: rows 0 to 2 hold pairs, and row 3 holds the seventh
  // alone.
  const { 8: _, ...seven } = Conf.TreasuresHuntRate[1]!;
  Object.assign(Conf.TreasuresHuntRate, { 1: seven });
  await game.open('ActTHuntLotteryRateWin');
  const last = game.row('listRate', 3);
  expect([game.row('listRate', 0).shows('imgBig0'), last.shows('grp0'), last.shows('grp1'), last.text('labRate0')]).toEqual([true, true, false, '16%']);
});

test('everything can be tapped', async () => {
  expect(await tapAll(game, 'ActTreasuresHuntMainView')).toEqual(expect.arrayContaining(['btnOne', 'btnTen', 'btnRate', 'btnRefresh']));
});
