/*
 * Plays a player at place 40 through the real client socket, moves the clock while he is away, and
 * checks his place and his letters when he looks again. The first look matters: it sets the day
 * and the time from which rewards and tries are counted.
 */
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

/** Somebody at place 40, who looks at it again and again. */
async function begin() {
  resetEngine();
  dropAll();
  time.set(WEDNESDAY);
  for (const method of ['warn', 'debug'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  world = await sandbox({ account: 'anna', state: { role: { numbers: { Grade: 60 } }, cadvarena: { rank: 40 } } as never });
  delete (MainSocket as { ins?: MainSocket }).ins;
  const line = enter({ account: 'anna' }, makeLine(), '安娜'), seen: number[] = [];
  const look = () => {
    line.sendMsg(4841, {}, ({ state }) => seen.push(state.rank), () => {});
    // The answer comes over the clock, so time must pass before `seen` is read.
    pass(100);
  };
  look();
  return { look, seen, ...world.state };
}

test('while he is away his place is paid each day, and whoever beats his defence takes it', async () => {
  const { look, seen, cadvarena: own, mail } = await begin();
  // Friday noon is past two payments, those of Wednesday and Thursday at nine in the evening. The
  // 48 hours would make 16 tries at his defence, but three is the most.
  time.set(WEDNESDAY + 2 * DAY);
  look();
  const { rank, moved } = own, daily = mail.letters.filter(({ title }) => title === '跨服冒险竞技场每日奖励');
  expect([seen, daily.length]).toEqual([[40, rank], 2]);
  expect(rank).toBeGreaterThan(40);
  expect(Object.keys(moved)).toContain('40');
});

test('a place is paid until its season ends, however long he is away', async () => {
  const { look, mail } = await begin();
  // The limit of seven days alone would give seven daily letters; the end of the season stops them
  // at five.
  time.set(WEDNESDAY + 9 * DAY);
  look();
  // From Wednesday to Sunday.
  expect(mail.letters.map(({ title }) => title.slice(-4)).sort()).toEqual([...Array<string>(5).fill('每日奖励'), '赛季奖励']);
});
