/*
 * Checks the task controller and its model against the sandbox server with a few made-up tasks.
 * The same rows go into the server's tables and into the client's `Conf`, since both sides look
 * tasks up. In the lists below, status 1 is taken, 2 is open and 3 is ready.
 */
import { afterAll, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { tables } from '../../../sandbox/data';
import { did } from '../../../sandbox/welfare/tasks';
import { type Game, play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { Toast } from '../../ui/toast/Toast';
import { TaskCtrl } from './TaskCtrl';
import { TaskHelper, TaskType } from './TaskHelper';
import { TaskModel } from './TaskModel';

const { DAY } = TaskType;
const CASH = 8012;
const round = (MaxProgress: number) => ({ Desc: `赢${MaxProgress}次`, MaxProgress, Rewards: CASH, Points: 20 });
/**
 * 9002 has two rounds, for 2 and 3 wins, and a lower priority number, which puts it first while
 * both tasks are open.
 */
const rows = {
  9001: { TaskType: DAY, Deed: 'win', TaskLv: { 1: round(1) } },
  9002: { TaskType: DAY, Deed: 'win', Priority: -1, JumpNo: 1005, TaskLv: { 1: round(2), 2: round(3) } },
  9003: { TaskType: 99, Deed: 'grade', TaskLv: { 1: round(5) } },
};
const chests = { [DAY]: { 1: { Points: 20, RewardNo: CASH }, 2: { Points: 60, RewardNo: CASH } } };

let game: Game;
let banner: MockInstance;
const win = async (times: number) => {
  game.world.world.change(() => did(game.world.player, 'win', times));
  await game.settle();
};
const list = (type: number = DAY) =>
  TaskModel.ins().getTaskList(type).map(({ Id, TaskSubId, CurProgress, Status }) => [Id, TaskSubId, CurProgress, Status]);
const diamonds = () => game.world.state.role.numbers['RealYuanBao']!;

/** The server goes on with its own tables. */
const before = [tables.TaskInfo, tables.TaskChestData].map((table: object) => [table, { ...table }] as const);
afterAll(() => {
  for (const [table, own] of before) {
    // The table is emptied and refilled in place, because others hold the same object.
    for (const id of Object.keys(table)) delete (table as Record<string, unknown>)[id];
    Object.assign(table, own);
  }
});

beforeEach(async () => {
  game = await play({ role: { numbers: { RealYuanBao: 0, Grade: 5 } } });
  for (const { TaskInfo, TaskChestData } of [tables, Conf]) {
    // The game's own tasks of the day would be among them.
    for (const [id, { TaskType: type }] of Object.entries(TaskInfo)) if (type === DAY) delete (TaskInfo as any)[id];
    Object.assign(TaskInfo, rows);
    Object.assign(TaskChestData, chests);
  }
  banner = vi.spyOn(Toast, 'popTask').mockImplementation(() => {});
  // The model asks again, now that the tables have changed.
  TaskCtrl.ins().requestTaskInfo(DAY);
  await game.settle();
});

test('deeds bring tasks on unasked; what can be taken stands first, and each is announced once', async () => {
  const heard = vi.fn();
  TaskModel.ins().onEv(TaskHelper.getTaskEvent(DAY), heard, {});
  expect(list()).toEqual([[9002, 1, 0, 2], [9001, 1, 0, 2]]);
  await win(1);
  // One win moves both tasks but raises the event once. 9001 is ready and goes ahead of 9002.
  expect([list(), heard.mock.calls.length]).toEqual([[[9001, 1, 1, 3], [9002, 1, 1, 2]], 1]);
  await win(1);
  expect(banner.mock.calls).toEqual([[{ taskType: DAY, text: '赢1次' }], [{ taskType: DAY, text: '赢2次' }]]);
});

test('rewards and chests are paid once, many at a time or none, and begin anew with the day', async () => {
  const ctrl = TaskCtrl.ins();
  await win(2);
  // Round 2 of 9002 needs 3 wins and there are 2, so the whole claim is refused, 9001 with it.
  ctrl.requestManyTaskReward([{ taskNo: 9001, taskLv: 1, taskType: DAY }, { taskNo: 9002, taskLv: 2, taskType: DAY }]);
  await game.settle();
  expect([diamonds(), game.told.splice(0)]).toEqual([0, ['尚未达成，无法领取']]);
  ctrl.requestAllTaskReward(DAY);
  ctrl.requestAllTaskReward(DAY);
  await game.settle();
  // Two rewards of 50 are paid although the claim went out twice. 9002 goes on to round 2 with its
  // 2 wins kept.
  expect([diamonds(), list()]).toEqual([100, [[9002, 2, 2, 2], [9001, 1, 1, 1]]]);
  expect(TaskModel.ins().getChests(DAY)).toEqual({ points: 40, taken: [] });
  // This chest needs 60 points and there are 40, so it stays shut; the next call opens the first,
  // at 20, for 50 more.
  ctrl.requestTaskChest(DAY, 2);
  ctrl.requestAllTaskChest(DAY);
  await game.settle();
  expect([diamonds(), TaskModel.ins().getChests(DAY).taken]).toEqual([150, [1]]);
  game.world.world.turnOn(86_400);
  ctrl.requestTaskInfo(DAY);
  await game.settle();
  expect([list(), TaskModel.ins().getChests(DAY)]).toEqual([[[9002, 1, 0, 2], [9001, 1, 0, 2]], { points: 0, taken: [] }]);
});

test('where the player stands counts without having been told', async () => {
  TaskCtrl.ins().requestTaskInfo(99);
  await game.settle();
  // Grade 5 meets the goal of 5 with no deed reported, so the task is ready at once.
  expect(list(99)).toEqual([[9003, 1, 5, 3]]);
});
