/*
 * Plays the orders in a simulated world: a test changes the server's state, lets the game settle,
 * and compares what the page shows with what the world holds. Type 1 starts 25 days into its round
 * with 180 points, type 2 is new, and type 3 holds 130 points. The tests cover claims, bought
 * levels, tasks, a change of round and stray taps.
 */
import { beforeEach, expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { newWay } from '../../../sandbox/welfare/OrderTrack';
import { did } from '../../../sandbox/welfare/tasks';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import type { Group } from '../../engine';
import { DAY } from '../../framework/util/seconds';
import { RedPointModel } from '../../role/RedPointModel';
import { TaskCtrl } from '../task/TaskCtrl';
import { TaskModel, TaskStatus } from '../task/TaskModel';
import { StarSoulOrderCtrl } from './StarSoulOrderCtrl';
import { StarSoulOrderModel } from './StarSoulOrderModel';

/**
 * These are the order types that the server and the model use, not the number that RewardOrderView
 * opens with: 3 there leads to HOLY, and 5 to SPIRITS.
 */
const HOLY = 1;
const SPIRITS = 3;

let game: Game;
beforeEach(async () => {
  game = await play({
    role: { numbers: { Grade: 80, RealYuanBao: 1000 } },
    starOrders: {
      ways: { 1: newWay({ start: -25 * DAY, points: 180 }), 2: newWay(), 3: newWay({ points: 130 }) }, day: 0, earned: 0, before: {},
    },
  });
});

/**
 * Settling after the change lets its messages reach the client, so that the next expectation
 * doesn't read the state from before.
 */
const change = async (what: () => void) => {
  game.world.world.change(what);
  await game.settle();
};
const way = (type: number) => game.world.state.starOrders.ways[type]!;

test('coming fills the order; its high side brings levels, and levels cost what their window says', async () => {
  await game.open('RewardOrderView', 3);
  // 180, and 50 for today.
  expect([game.text('labScore'), game.row('list', 0).text('btnTake')]).toEqual(['圣装积分 : 230', '一键领取']);
  // With 230 points two levels are ready, so the button in the first row claims both at once, and
  // the red point goes out.
  game.row('list', 0).tap('btnTake');
  await game.settle();
  expect([way(HOLY).low, RedPointModel.ins().getServerRP(23301)]).toEqual([[1, 2], false]);
  // The purchase lifts the order from level 2 to 7 and opens its high side. That makes new rewards
  // ready, so the red point is lit again.
  await change(() => void charge(game.world.player, 1301));
  expect([StarSoulOrderModel.ins().getLv(HOLY), way(HOLY).isHigh, RedPointModel.ins().getServerRP(23301)]).toEqual([7, true, true]);
  expect(() => charge(game.world.player, 1301)).toThrow();
  const money = game.world.state.role.numbers['RealYuanBao']!;
  await game.open('StarSoulOrderBuyExpView', 1, HOLY);
  expect(game.text('labPrice')).toBe('150');
  game.tap('btnBuy');
  await game.settle();
  expect([StarSoulOrderModel.ins().getLv(HOLY), game.world.state.role.numbers['RealYuanBao']! - money]).toEqual([8, -150]);
});

test('points that come while the player chooses levels change the price on his screen', async () => {
  await game.open('RewardOrderView', 3);
  await game.open('StarSoulOrderBuyExpView', 1, HOLY);
  expect(game.text('labPrice')).toBe('105');
  // The window stays open here: its price must fall from 105 to 84 by itself once the points
  // arrive.
  await change(() => did(game.world.player, 'win', 2));
  game.world.world.turnOn(60);
  await game.settle();
  expect(game.text('labPrice')).toBe('84');
});

test('the order of spirits opens on its tasks; what they pay fills it, and the next level that counts stands below', async () => {
  await change(() => did(game.world.player, 'win', 10));
  await game.pass(61_000);
  await game.open('RewardOrderView', 5);
  // The 130 points leave 30 in the bar. The task claimed below pays 60, which makes 190 points and
  // 90 in the bar.
  expect([game.part('tabs').selectedIndex, game.part('bar').value, game.shows('nodeRow')]).toEqual([1, 30, false]);
  // The way to the tasks leads nowhere from there.
  expect(new Seen(game.part('grpButtons')).shows('btnGo')).toBe(false);
  new Seen(game.part<Group>('grpTask').at(0)!).row('list', 0).tap('btnTake');
  await game.settle();
  await leave(game);
  game.part('tabs').raise('selected', 0);
  await game.settle();
  expect([way(SPIRITS).points, game.part('bar').value, new Seen(game.part('nodeRow')).text('labScore')]).toEqual([190, 90, '1000']);
});

test('once the last level that counts is reached, the list has the room below it', async () => {
  await game.open('RewardOrderView', 5);
  game.part('tabs').raise('selected', 0);
  await game.settle();
  const foot = () => [game.shows('nodeRow'), game.part('scroll').bottom > 0];
  expect(foot()).toEqual([true, true]);
  // This writes to the state directly, without change, so the client is made to ask for the order
  // again in the next step.
  way(SPIRITS).points = 99_999;
  StarSoulOrderCtrl.ins().sendRewMsg(SPIRITS);
  await game.settle();
  expect(foot()).toEqual([false, false]);
});

test('what was done before the order opened fills none of its tasks; a task that is done lights its red point at once', async () => {
  const done = { win: 290, hatch: 90 };
  // This game replaces the one from beforeEach. It has wins and hatches on record but no order
  // yet, so the old counts must not make a task of the new order ready.
  game = await play({ role: { numbers: { Grade: 80 } }, tasks: { 0: { no: 0, done, taken: [], told: [], chests: [] } } });
  const isRed = () => RedPointModel.ins().getServerRP(25205);
  const ready = () => TaskModel.ins().getTaskList(45).filter(({ Status }) => Status === TaskStatus.READY).map(({ Id }) => Id);
  TaskCtrl.ins().requestTaskInfo(45);
  await game.settle();
  expect([ready(), isRed()]).toEqual([[], false]);
  await change(() => did(game.world.player, 'wish', 5));
  expect([ready(), isRed()]).toEqual([[4502], true]);
});

test('a new round sets the tasks back; those that were done and not taken count for the old one', async () => {
  await change(() => {
    did(game.world.player, 'win', 10);
    // Level 1 is marked as taken while the tasks done by the wins are left unclaimed, so the turn
    // of the round finds something to settle by letter.
    way(SPIRITS).low = [1];
  });
  await game.open('RewardOrderView', 5);
  game.world.world.turnOn(28 * DAY);
  await game.pass(61_000);
  expect([way(SPIRITS).rounds, way(SPIRITS).points, game.world.state.starOrders.before.login]).toEqual([2, 0, expect.any(Number)]);
  expect(game.world.state.mail.letters.map(({ text }) => text)).toContainEqual(expect.stringContaining('灵宠'));
});

test('whatever a player taps here leads back', async () => {
  expect(await tapAll(game, 'RewardOrderView', 3)).toEqual(expect.arrayContaining(['btnTake', 'btnBuy', 'btnBuyLv']));
});
