import { expect, test } from 'vitest';
import { DAY } from '../../src/framework/util/seconds';
import { charge } from '../shop/orders';
import { sandbox } from '../sandbox';
import { did } from '../welfare/tasks';
import { eventOf, tabNoOf } from './theme';

const [RECHARGE, CONSUME, BAG_TASKS] = [102, 103, 118];

test('what an event pays is paid once, whatever tab the question names', async () => {
  const { world, player } = await sandbox({ state: {} }), themeact_no = eventOf(world, 1).no;
  const ask = (id: number, kind: number) => world.rules.inside[id]!(player, { themeact_no, tab_no: tabNoOf(kind, 1), accu_no: 1 });
  ask(803, RECHARGE);
  charge(player, 2);
  expect(ask(804, RECHARGE)).toMatchObject({ act_type: RECHARGE });
  expect(() => ask(804, CONSUME)).toThrow('8150');
});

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

test('with the new week what battles in the dreamland had earned comes by mail, once', async () => {
  const week = { until: 1, day: 0, today: 0, fought: 5, taken: [1], shown: 1, beaten: {}, attempts: [] };
  const { world, player, state } = await sandbox({ state: { dreamland: week } });
  for (let i = 0; i < 2; i++) world.rules.inside[3231]!(player, {});
  expect(state.mail.letters.filter(({ title }) => title === '梦境首领挑战奖励').length).toBe(1);
});
