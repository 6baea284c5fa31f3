/*
 * Checks the daily goals through the opened pane and the recharge tasks directly on the model. The
 * first test buys, claims and moves the clock on by a day; the second feeds the setters by hand
 * and reads back the order of the rows.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { call } from '../../framework/event/features';
import { DAY } from '../../framework/util/seconds';
import { type CumulRechargeData, CumulRechargeModel, GoalState } from './CumulRechargeModel';

const { OPEN, READY, TAKEN, LOCKED } = GoalState;

test('what is bought today makes its goal claimable; the next one can be reached tomorrow', async () => {
  const game = await play({ role: { numbers: { Grade: 20 } } }), { world, player } = game.world;
  // Reads view, which is declared further down; that works because it is first called after the
  // pane is open.
  const days = () => view.part('list').rows.items.map(({ taskId, status }: CumulRechargeData) => [taskId, status]);
  const buy = async () => {
    world.change(() => void charge(player, 2));
    await game.settle();
  };
  const view = new Seen(await game.open('WelfareView', 7, 0));
  // With nothing reached only day 1 is open, and the days after it are locked.
  expect(days().slice(0, 3)).toEqual([[1, OPEN], [2, LOCKED], [3, LOCKED]]);
  await buy();
  await buy();
  expect([days().slice(0, 2), call('CumulRechargeModel.rmb6IconShow')]).toEqual([[[1, READY], [2, LOCKED]], true]);
  view.row('list', 0).part('btnGet').raise('tap');
  // Checked before the game settles: the icon goes with the tap, not with the answer.
  expect(call('CumulRechargeModel.rmb6IconShow')).toBe(false);
  await game.settle();
  // Once taken, day 1 sinks to the end, and day 2 leads but stays locked because a goal was
  // already reached today.
  expect([days()[0], days().at(-1), game.told]).toEqual([[2, LOCKED], [1, TAKEN], []]);
  world.turnOn(DAY);
  await game.pass(61_000);
  expect(days()[0]).toEqual([2, OPEN]);
  await buy();
  expect(days()[0]).toEqual([2, READY]);
});

test('recharge tasks stand as the table has them until the server names them', () => {
  const model = CumulRechargeModel.ins();
  const level = (taskLv: number, value: number, status: number) => ({ taskLv, value, max: 60, status });
  const known = { taskId: 1, endTime: 50, taskLvData: [level(1, 60, 2), level(2, 60, 1)] };
  // Task 99 is not in the table, so it must be passed over; the list begins with task 1, which
  // becomes the model's taskId.
  model.rechargeUI = { type: 1, taskList: [known, { taskId: 99, endTime: 1 }] };
  const rows = () => model.getTaskDataByType(4)!.taskData.map(({ taskLv, value, status }) => [taskLv, value, status]);
  // Ready comes first, then open, then taken. Level 3 was not named by the server and stands at 0
  // from the table.
  expect([rows(), Object.keys(model.data), model.data[1]!.leftTime]).toEqual([[[2, 60, 1], [3, 0, 0], [1, 60, 2]], ['1'], 50]);
  model.getReward = { taskId: 1, taskLv: 2, status: 2 };
  // A task that the model does not know must change nothing.
  model.getReward = { taskId: 7, taskLv: 2, status: 2 };
  expect(rows()).toEqual([[3, 0, 0], [1, 60, 2], [2, 60, 2]]);
});
