/*
 * Checks that event rewards are paid once and that progress follows the world's clock. The tests
 * call the handlers directly, without a `Visit`, so a refusal reaches them as a thrown error and
 * nothing is rolled back. Time moves only through `turnOn`.
 */
import { expect, test } from 'vitest';
import { DAY } from '../../src/framework/util/seconds';
import { charge } from '../shop/orders';
import { sandbox } from '../sandbox';
import { did } from '../welfare/tasks';
import { eventOf, tabNoOf } from './theme';

/**
 * Kinds as the first family counts them; `tabNoOf` makes tab numbers of them.
 */
const [RECHARGE, CONSUME, BAG_TASKS] = [102, 103, 118];

// The code is matched within the error's message, "refused with 8150".
test('what an event pays is paid once, whatever tab the question names', async () => {
  const { world, player } = await sandbox({ state: {} }), themeact_no = eventOf(world, 1).no;
  const ask = (id: number, kind: number) => world.rules.inside[id]!(player, { themeact_no, tab_no: tabNoOf(kind, 1), accu_no: 1 });
  ask(803, RECHARGE);
  charge(player, 2);
  expect(ask(804, RECHARGE)).toMatchObject({ act_type: RECHARGE });
  expect(() => ask(804, CONSUME)).toThrow('8150');
});

// No login is reported after the clock moves: the question itself must count the second day.
test('who asks when a new day begins has come on it', async () => {
  const { world, player } = await sandbox({ state: {} }), question = { themeact_no: eventOf(world, 1).no, tab_no: tabNoOf(BAG_TASKS, 1) };
  const tasks = () => (world.rules.inside[1091]!(player, question) as any).lcinfo as { title: string; progress: number }[];
  const days = () => tasks().find(({ title }) => title.includes('登录'))!.progress;
  expect(days()).toBe(1);
  did(player, 'login');
  expect(days()).toBe(1);
  world.turnOn(DAY);
  expect(days()).toBe(2);
});

// `turnOn` runs only the `everyMinute` works, so those of `enters` are called by hand.
test('who comes again after the end of an event has not come to it once more', async () => {
  const { world, player, state } = await sandbox({ state: {} });
  world.rules.inside[1091]!(player, { themeact_no: eventOf(world, 2).no, tab_no: tabNoOf(BAG_TASKS, 1) });
  did(player, 'login', 4);
  world.turnOn(30 * DAY);
  for (const { enters } of world.rules.times) enters?.(player);
  expect(state.mail.letters.filter(({ title }) => title === '福袋任务')).toEqual([]);
});

// The kept week ended long ago, so the first question closes it; the second must find nothing left
// to send.
test('with the new week what battles in the dreamland had earned comes by mail, once', async () => {
  const week = { until: 1, day: 0, today: 0, fought: 5, taken: [1], shown: 1, beaten: {}, attempts: [] };
  const { world, player, state } = await sandbox({ state: { dreamland: week } });
  for (let i = 0; i < 2; i++) world.rules.inside[3231]!(player, {});
  expect(state.mail.letters.filter(({ title }) => title === '幻境试炼挑战奖励').length).toBe(1);
});
