/*
 * Plays the task window against the sandbox server, from deeds through banners and claims to
 * points and chests. The tests share `game`, which is made anew before each one, and the helpers
 * read it when they are called. A test that needs another player therefore assigns `game` again
 * instead of keeping its own. Deeds and claims take effect on the window only after
 * `game.settle()`.
 */
import { beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { tables } from '../../../sandbox/data';
import { did } from '../../../sandbox/welfare/tasks';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { until } from '../../../tests/kit/start';
import { isAtHome, leave, tapAll } from '../../../tests/kit/tapAll';
import type { List } from '../../engine';
import { DAY } from '../../framework/util/seconds';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { Toast } from '../../ui/toast/Toast';
import type { AdvanceTab } from './AdvanceTab';
import type { BasicTaskItem } from './BasicTaskItem';
import { TaskCtrl } from './TaskCtrl';
import { TaskType } from './TaskHelper';
import { TaskModel } from './TaskModel';

let game: Game;
let banner: MockInstance;
beforeEach(async () => {
  game = await play({ role: { numbers: { RealYuanBao: 0, Grade: 10 } } });
  // Keeps the banners off the screen and records what they would have said.
  banner = vi.spyOn(Toast, 'popTask').mockImplementation(() => {});
});

const change = async (what: () => void) => {
  game.world.world.change(what);
  await game.settle();
};
const doIt = (deed: Parameters<typeof did>[1], times = 1) => change(() => did(game.world.player, deed, times));
/** The window itself: what was won may stand before it. */
const own = () => new Seen(Vmgr.getView('BasicTaskView')!);
/**
 * Looks the row up at each call, because rows change places as tasks become ready or are taken.
 */
const row = (index: number) => (own().part<List>('list').rowAt(index) as BasicTaskItem).ui;
const isRed = (no: number) => RedPointModel.ins().getServerRP(no);
const diamonds = () => game.world.state.role.numbers['RealYuanBao']!;
const points = () => own().part<any>('chestBar').ui.labPoints.text;

test('won battles show on the open window, a banner says what is done, and rewards fill the chests', async () => {
  await game.open('BasicTaskView');
  expect([row(0).labName.text, row(1).labCount.text, points(), isRed(10001)]).toEqual(['登录游戏', '0/5', '0', true]);
  await doIt('win', 4);
  expect([row(1).labCount.text, row(1).btnGo.visible]).toEqual(['4/5', true]);
  await doIt('win');
  expect([row(1).labCount.text, row(1).btnTake.enabled, banner.mock.calls]).toEqual(['5/5', true, [[{ taskType: 1, text: '赢得5场战斗' }]]]);
  // Three taps go out before any answer comes; the 5 diamonds and 20 points below show that one
  // was paid.
  for (let i = 0; i < 3; i++) row(1).btnTake.raise('tap');
  await game.settle();
  expect([diamonds(), points()]).toEqual([5, '20']);
  // The first chest adds 5 more diamonds. The red dot stays, as the login reward still waits, and
  // goes once that is taken.
  own().part<any>('chests').boxes[0].raise('tap', { stageX: 0, stageY: 0 });
  await game.settle();
  expect([diamonds(), TaskModel.ins().getChests(TaskType.DAY).taken, isRed(10001)]).toEqual([10, [1], true]);
  row(0).btnTake.raise('tap');
  await game.settle();
  expect(isRed(10001)).toBe(false);
});

test('tasks of what is still closed tell nothing, and pay nothing', async () => {
  await doIt('win', 10);
  // The ten wins are announced for these two types alone at grade 10.
  expect(banner.mock.calls.map(([{ taskType }]) => taskType)).toEqual([TaskType.DAY, TaskType.GUARDIAN]);
  // The claim is sent past the window, straight to the server, which answers with one message.
  TaskCtrl.ins().requestTaskReward(4402, 1, 44);
  await game.settle();
  expect(game.told).toHaveLength(1);
});

test('the chests of the day fill the contract order', async () => {
  game = await play({ role: { numbers: { Grade: 30 } } });
  await doIt('win', 5);
  const before = game.world.state.rewardOrders[1]!.points;
  TaskCtrl.ins().requestAllTaskReward(TaskType.DAY);
  // The chests need the points of these rewards, so the first claim has to be settled before the
  // second is sent.
  await game.settle();
  TaskCtrl.ins().requestAllTaskChest(TaskType.DAY);
  await game.settle();
  expect(game.world.state.rewardOrders[1]!.points - before).toBe(16);
});

test('at five in the morning the open window begins anew, and being there counts as coming', async () => {
  await game.open('BasicTaskView');
  await doIt('win', 5);
  own().tap('btnAll');
  await game.settle();
  expect([diamonds(), points(), own().shows('btnAll')]).toEqual([10, '30', false]);
  // A day goes by on the server's clock, and then 61 seconds pass with the window left open.
  // Nothing is done in between, yet the login task can be taken again.
  game.world.world.turnOn(DAY);
  await game.pass(61_000);
  expect([points(), row(0).labName.text, row(0).btnTake.enabled, row(1).labCount.text]).toEqual(['0', '登录游戏', true, '0/5']);
});

test('a day with all its tasks and chests brings some 65 diamonds, a week 53 more', () => {
  // Counts diamonds only, and the least amount where a reward has a range.
  const sumOf = (no: number) => tables.RewardData[no]!.flat().reduce((sum, one) => sum + (one.RewardTag === 'realyuanbao' ? one.AmountMin : 0), 0);
  const sums = [TaskType.DAY, TaskType.WEEK].map((type) => [
    ...Object.values(tables.TaskInfo).filter(({ TaskType: own }) => own === type).map(({ TaskLv }) => TaskLv[1]!.Rewards),
    ...Object.values(tables.TaskChestData[type]!).map(({ RewardNo }) => RewardNo),
  ].reduce((sum, no) => sum + sumOf(no), 0));
  expect(sums).toEqual([65, 53]);
});

test('the advance tasks wait for their function; each page shows its own and how far it is', async () => {
  await game.open('BasicTaskView');
  const tabs = game.part<any>('cmnTab');
  tabs.tabList.rowAt(3).raise('tap');
  await game.settle();
  // Grade 10 is too low for the fourth tab: the first stays chosen and a message tells why.
  // `splice(0)` also empties the messages.
  expect([tabs.selectIndex, game.told.splice(0)]).toEqual([0, ['玩家达到24级开启历练任务']]);
  game = await play({ role: { numbers: { Grade: 30 } }, battles: { won: { 17: 60 } } as any });
  await game.open('BasicTaskView', 3);
  const pages = game.part<List>('tabs'), page = (index: number) => (pages.rowAt(index) as AdvanceTab).ui;
  // One sixth reads 16%, as the label rounds down, while the ring keeps the exact share.
  expect([page(0).label.text, page(2).label.text, page(2).ring.value, page(1).ring.value]).toEqual(['总览(5%)', '战斗(16%)', 1 / 6, 0]);
  pages.selectedIndex = 2;
  // The page redraws on this event, so it is raised by hand after the index is set.
  pages.raise('selected', 2);
  await game.settle();
  expect(game.part<List>('list').rows.items.map((task: any) => task.Id)).toEqual([403, 404]);
});

test('every task leads to a window that is there', async () => {
  // A high grade and much progress, so that what the tasks lead to is open.
  game = await play({
    role: { numbers: { Grade: 150, Vip: 10 } }, campaign: { won: 290 } as any, tower: { lv: { 5: 200 } },
  });
  const ways = new Set(Object.values(tables.TaskInfo).flatMap(({ JumpNo }) => JumpNo ?? []));
  const lost: number[] = [];
  for (const way of ways) {
    const before = game.front;
    Vmgr.jump2ViewById(way);
    await game.settle();
    // A way is lost if the front window stays the same or if the player is told something instead.
    if (game.front === before || game.told.length) lost.push(way);
    game.told.length = 0;
    for (let i = 0; i < 3 && !isAtHome(); i++) await leave(game);
    // Each way sets out from the same window, or a way to the one already in front would seem
    // lost.
    await game.open('AirShipView');
  }
  expect(lost).toEqual([]);
});

test('the line drops between a press and its answer, five times: nothing comes twice, and the window agrees with the server', async () => {
  await doIt('win', 5);
  const { world } = game;
  for (let i = 0; i < 5; i++) {
    await game.open('BasicTaskView');
    const before = diamonds(), ready = row(0).btnTake.visible && row(0).btnTake.enabled;
    row(0).btnTake.raise('tap');
    // Cuts the line only once the server has paid, so its answer may be lost on the way. With
    // nothing ready the diamonds would not grow, and this would wait in vain.
    if (ready) await until(() => diamonds() > before);
    world.cut();
    world.lineIs = 'up';
    await game.pass(8000);
  }
  await game.open('BasicTaskView');
  // Two rewards are ready, the login and the won battles: 5 + 5 diamonds and 10 + 20 points,
  // though the button is pressed five times.
  expect([diamonds(), points()]).toEqual([10, '30']);
});

test('every button of the window leads somewhere and back', async () => {
  await doIt('win', 5);
  // Other buttons may be pressed too; these two must be among them.
  expect(await tapAll(game, 'BasicTaskView')).toEqual(expect.arrayContaining(['btnGo', 'ChestBox']));
});
