import { afterEach, expect, test, vi } from 'vitest';
import { resetEngine, time } from '../../../src/engine';
import { dropAll } from '../../../src/framework/event/Singleton';
import { MainSocket } from '../../../src/framework/net/MainSocket';
import { enter, makeLine, pass } from '../../enter';
import { type Sandbox, sandbox } from '../../sandbox';

/** A Wednesday, at noon in China. */
const WEDNESDAY = Date.UTC(2024, 4, 1, 4);
const DAY = 24 * 3600 * 1000;
let world: Sandbox;

afterEach(() => world.world.close());

test('while he is away his place is paid each day, and whoever beats his defence takes it', async () => {
  resetEngine();
  dropAll();
  time.set(WEDNESDAY);
  for (const method of ['warn', 'debug'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  world = await sandbox({ account: 'anna', state: { role: { numbers: { Grade: 60 } }, cadvarena: { rank: 40 } } as never });
  delete (MainSocket as { ins?: MainSocket }).ins;
  const line = enter({ account: 'anna' }, makeLine(), '安娜'), { cadvarena: own, mail } = world.state;
  const ranks: number[] = [];
  const look = () => {
    line.sendMsg(4841, {}, ({ state }) => ranks.push(state.rank), () => {});
    pass(100);
  };
  look();
  time.set(WEDNESDAY + 2 * DAY);
  look();
  const { rank, moved } = own, daily = mail.letters.filter(({ title }) => title === '跨服冒险竞技场每日奖励');
  expect([ranks, daily.length]).toEqual([[40, rank], 2]);
  expect(rank).toBeGreaterThan(40);
  expect(Object.keys(moved)).toContain('40');
});
