/*
 * Checks the random streams, the time in the hand and the reset on the engine's shared objects.
 * Since `frames`, `time`, `stage` and the others outlive a test, `resetEngine` runs before each
 * one, and the sums below can count from a clock at 0.
 */
import { beforeEach, expect, test } from 'vitest';
import { stage } from '../display/Stage';
import { Visual } from '../display/Visual';
import { assets } from '../res/Assets';
import { storage } from '../device/storage';
import { frames } from './FrameClock';
import { Random, random } from './random';
import { resetEngine } from './reset';
import { time } from './time';
import { Tween } from './Tween';

beforeEach(resetEngine);

test('a seeded stream repeats, from its start and from where it stood', () => {
  const draw = (from: Random) => Array.from({ length: 5 }, () => from.next());
  const one = new Random(7);
  const first = draw(one);
  expect(draw(new Random(7))).toEqual(first);
  expect(draw(new Random(8))).not.toEqual(first);
  const { state } = one;
  const next = draw(one);
  // The state is one number, so putting it back is enough to draw the same five again.
  one.state = state;
  expect(draw(one)).toEqual(next);
});

test.each([new Random(1), random])('draws evenly between its bounds', (from) => {
  const counts = [0, 0, 0, 0];
  for (let i = 0; i < 4000; i++) counts[from.whole(0, 3)]!++;
  // `random` has no seed, so the counts vary; 200 is about seven standard deviations, which chance
  // hardly ever reaches.
  for (const count of counts) expect(Math.abs(count - 1000)).toBeLessThan(200);
  const reals = Array.from({ length: 1000 }, () => from.between(5, 6));
  expect(Math.min(...reals)).toBeGreaterThanOrEqual(5);
  expect(Math.max(...reals)).toBeLessThan(6);
  expect(from.pick([])).toBe(undefined);
});

test('time in the hand goes on with the frames and jumps with the background', () => {
  const before = Date.now(), now = time.now();
  expect(now >= before && now <= Date.now()).toBe(true);
  frames.frame(500);
  const noon = Date.UTC(2024, 2, 1, 20);
  time.set(noon);
  frames.frame(100);
  time.pass(60_000);
  // `set` counts from the 500 already run, so only 100 + 60000 are added to `noon`; the time since
  // the start keeps them: 600 + 60000.
  expect([time.now() - noon, time.sinceStart()]).toEqual([60_100, 60_600]);
  time.setZone(-480);
  expect([time.zone(), time.local(noon).getUTCDate(), time.local(noon).getUTCHours()]).toEqual([-480, 2, 4]);
});

test('a reset leaves nothing of what was', async () => {
  const dot = { x: 0 };
  let late = 0;
  stage.add(new Visual());
  frames.after(10, () => late++);
  Tween.of(dot).to({ x: 10 }, 10);
  storage.write('a', '1');
  assets.read = async () => new Uint8Array([49]);
  await assets.fetch('a/b.txt', 'text');
  resetEngine();
  expect([frames.now, frames.load, stage.count, storage.read('a'), assets.peek('a/b.txt')]).toEqual([0, 0, 0, null, null]);
  // The reset has forgotten the chain, so this finds nothing to stop. The frame then runs far past
  // the 10 ms of both the task and the move.
  Tween.stop(dot);
  frames.frame(100);
  expect([dot.x, late]).toEqual([0, 0]);
});
