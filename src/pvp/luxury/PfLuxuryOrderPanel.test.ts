/*
 * Plays the order of the leagues from the first task to the letter after the season. The helper
 * order starts a new game, begins the season, writes the wanted points and claims into the
 * server's state and opens the panel. The tests share the variable game, which each call of order
 * replaces, so order has to run before way, later or doTask is used.
 */
import { expect, test } from 'vitest';
import { orderPhase } from '../../../sandbox/activity/calendar';
import { CLOUDS } from '../../../sandbox/pvp/cloudtop/fights';
import { LEAGUE } from '../../../sandbox/pvp/platform/fights';
import { charge } from '../../../sandbox/shop/orders';
import type { OrderWay } from '../../../sandbox/welfare/OrderTrack';
import { did } from '../../../sandbox/welfare/tasks';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import type { Group } from '../../engine';
import { DAY } from '../../framework/util/seconds';
import { RedPointModel } from '../../role/RedPointModel';
import { TaskCtrl } from '../../welfare/task/TaskCtrl';
import { TaskModel } from '../../welfare/task/TaskModel';
import { LuxuryGiftCtrl } from './LuxuryGiftCtrl';
import { LuxuryGiftModel } from './LuxuryGiftModel';

const TASKS = 67;
const LEAGUE_WINS = 6702;

let game: Game;
const way = () => game.world.state.luxuryOrder.way;
/**
 * Moves the server's clock by the given seconds, then lets 61 more seconds run in the game.
 */
const later = async (seconds: number) => {
  game.world.world.turnOn(seconds);
  await game.pass(61_000);
};

/** So many seconds after its season has begun. */
async function order(own: Partial<OrderWay> = { points: 300, low: [0, 1, 2] }, since = 0) {
  // By default the order has 300 points, which is level 3, with the low rewards of levels 0 to 2
  // already taken; the 1000 diamonds pay for bought levels.
  game = await play({ role: { numbers: { Grade: 80, RealYuanBao: 1000 } } });
  orderPhase(game.world.world, 'platforms', 'runs');
  await later(since);
  // Set before the panel opens, so its first answer already tells this state.
  game.world.world.change(() => Object.assign(way(), own));
  await game.open('PfLuxuryOrderPanel');
}

const doTask = (deed: 'win' | 'hook', times = 1) => game.world.world.change(() => did(game.world.player, deed, times));

// Level 3 is the one reward waiting, so its button offers a single claim. The task brings 30
// points, 300 becomes 330 and the level 4; with two levels waiting the button offers to take all.
test('a task lifts the level; one press takes all that is ready, and two pay once', async () => {
  await order();
  expect([game.text('labScore'), LuxuryGiftModel.ins().index, game.row('list', 3).text('btnTake')]).toEqual(['3级', 3, '领 取']);
  doTask('hook');
  game.tap('btnGo');
  await game.pass(5000);
  // Of the two task lists the daily one is added first, so it is the one at index 0.
  new Seen(game.part<Group>('grpTask').at(0)!).row('list', 2).tap('btnTake');
  await game.settle();
  expect([way().points, game.text('labScore')]).toEqual([330, '4级']);
  game.tap('backRect');
  await game.settle();
  new Seen(game.part('grpPanel')).part('tabs').raise('selected', 0);
  await game.settle();
  const diamonds = () => game.world.state.role.numbers['RealYuanBao'], before = diamonds();
  expect(game.row('list', 3).text('btnTake')).toBe('一键领取');
  game.row('list', 3).tap('btnTake');
  // A second request follows the tap without waiting for its answer; the diamonds must still grow
  // by 5 just once.
  LuxuryGiftCtrl.ins().getAllOrderReward();
  await game.settle();
  expect([way().low, diamonds()! - before!]).toEqual([[0, 1, 2, 3, 4], 5]);
});

test('"get more" leads to the purchase, which opens the high side and brings levels', async () => {
  await order();
  game.row('list', 2).tap('btnMore');
  await game.settle();
  expect(game.front).toBe('PfOrderBuyWinView');
  // The payment is booked on the server side, as if the player had paid outside the game.
  game.world.world.change(() => void charge(game.world.player, 3136));
  await game.settle();
  // Windows may lie in front after the purchase, so they are left one by one until the panel is
  // back.
  while (game.front !== 'PfLuxuryOrderPanel') await leave(game);
  expect([way().isHigh, game.text('labScore'), game.row('list', 2).text('btnTake')]).toEqual([true, '6级', '一键领取']);
});

test('levels are sold in the last days, for what their window says', async () => {
  await order();
  expect(game.shows('btnBuyLv')).toBe(false);
  // The second call starts a fresh game seven days into the season, when the button for levels
  // shows. One level costs 25, which leaves 975 of 1000 and lifts level 3 to 4.
  await order({ points: 300 }, 7 * DAY);
  game.tap('btnBuyLv');
  await game.settle();
  expect([game.front, game.text('labExp'), game.text('labPrice')]).toEqual(['PfOrderExpWin', '购买等级：1', '25']);
  game.tap('btnBuy');
  await game.settle();
  expect([game.world.state.role.numbers['RealYuanBao'], game.text('labScore')]).toEqual([975, '4级']);
});

test('with the season the order ends: what waited comes by mail, and nothing calls for it any more', async () => {
  await order();
  const reds = () => [41101, 41103].map((no) => RedPointModel.ins().getServerRP(no));
  // Emptied first, so that the one letter found at the end can only have come from what follows.
  game.world.state.mail.letters = [];
  doTask('win', 60);
  await game.pass(61_000);
  expect(reds()).toEqual([true, true]);
  orderPhase(game.world.world, 'platforms', 'rest');
  await game.pass(61_000);
  expect([way().points, reds(), game.world.state.mail.letters.map(({ title }) => title)]).toEqual([0, [false, false], ['战令奖励补发']]);
});

test('tasks that are done and not taken count before the season is settled', async () => {
  // Level 0 is taken and there are no points, so a letter can only come from the 60 victories
  // whose tasks were never claimed.
  await order({ points: 0, low: [0] });
  game.world.state.mail.letters = [];
  doTask('win', 60);
  orderPhase(game.world.world, 'platforms', 'rest');
  await game.pass(61_000);
  expect(game.world.state.mail.letters.map(({ title }) => title)).toEqual(['战令奖励补发']);
});

test.each([['in the league', LEAGUE], ['on the cloud top', CLOUDS]])('a victory %s gets the tasks of the league on at once', async (_, type) => {
  await order();
  const { world, player: { state: { battles: { won } } } } = game.world;
  const wins = () => TaskModel.ins().getTaskList(TASKS).find(({ Id }) => Id === LEAGUE_WINS)!.CurProgress;
  TaskCtrl.ins().requestTaskInfo(TASKS);
  await game.settle();
  const before = wins();
  // The victory is written straight into the count for this kind of battle; doTask then reports
  // the deed. The list is not requested again, so the new progress has to be pushed.
  world.change(() => void (won[type] = (won[type] ?? 0) + 1));
  doTask('win');
  await game.settle();
  expect([before, wins()]).toEqual([0, 1]);
});

// Four victories count for a daily task and for one of the season. A day later the daily one is
// back at 0 and the other still at 4; after a rest and a new season both are 0.
test('daily tasks begin anew at midnight, those of the season go on; what was done before counts for none', async () => {
  await order();
  const progress = async () => {
    TaskCtrl.ins().requestTaskInfo(TASKS);
    await game.settle();
    return [6701, 6711].map((id) => TaskModel.ins().getTaskList(TASKS).find(({ Id }) => Id === id)!.CurProgress);
  };
  doTask('win', 4);
  expect(await progress()).toEqual([4, 4]);
  await later(DAY);
  expect(await progress()).toEqual([0, 4]);
  orderPhase(game.world.world, 'platforms', 'rest');
  orderPhase(game.world.world, 'platforms', 'runs');
  expect(await progress()).toEqual([0, 0]);
});

test('whatever a player taps here leads back', async () => {
  await order();
  expect(await tapAll(game, 'PfLuxuryOrderPanel')).toEqual(expect.arrayContaining(['btnBuy', 'btnGo', 'tabs']));
});

// The phase changes while the panel is open, and the player has to end up in the view behind it.
test('the order closes with its season', async () => {
  await order();
  await game.order('phase platforms rest');
  await game.pass(2000);
  expect(game.front).toBe('AirShipView');
});
