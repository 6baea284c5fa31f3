/*
 * Plays sessions against a sandbox: commands go in as text by question 3101, `pass` lets frames
 * run so that answers come, and the tests then compare what was heard and how the world stands.
 */
import { expect, test } from 'vitest';
import { enter, pass } from '../enter';
import { serverDay } from '../login/calendar';
import { sandbox } from '../sandbox';

/** From level 51 on. */
const RELIC_WAR = 1180;

test('by command a day passes, a question is refused or answered late, and the line breaks', async () => {
  const world = await sandbox({ state: {} });
  const line = enter(world);
  const heard: unknown[] = [];
  const ask = (id: 191 | 411) => line.sendMsg(id, undefined, () => heard.push(id), (code) => heard.push(`no ${code}`));
  const say = (text: string) => {
    line.sendMsg(3101, { text }, () => {});
    pass(60);
  };
  say('day +1');
  expect(serverDay(world.world)).toBe(2);
  say('clock 23:59:50');
  // 86390 s after midnight is 23:59:50; the clock may have run on a little since.
  expect((world.world.now + 8 * 3600) % 86400).toBeGreaterThanOrEqual(86390);
  say('refuse 191');
  say('late 3000 411');
  ask(191);
  ask(411);
  // 2900 ms fall short of the 3000 ordered, so only the refusal has been heard; 200 more bring the
  // late answer.
  pass(2900);
  expect(heard).toEqual(['no 2']);
  pass(200);
  // The refusal held for one question only: now 191 is answered.
  ask(191);
  pass(60);
  expect(heard).toEqual(['no 2', 411, 191]);
  expect(world.world.online()).toEqual([world.player]);
  expect(world.world.role(world.state.role.numbers.Uid!)).toBe(world.player);
  say('lose');
  expect(world.world.online()).toEqual([]);
});

test('a level that is set opens its functions; a battle is there also where no chapter was looked at', async () => {
  const line = enter(await sandbox({ state: {} })), said: unknown[] = [];
  let open: readonly number[] = [];
  line.listen(213, ({ func_no }) => (open = func_no ?? []), {});
  for (const text of ['set Grade 51', 'fight 42', 'fight 71']) line.sendMsg(3101, { text }, (reply) => said.push(reply.text), (code) => said.push(code));
  pass(60);
  expect([said, open.includes(RELIC_WAR)]).toEqual([['OK', 'OK', 'OK'], true]);
});
