/*
 * Drives countdowns frame by frame and collects what they tell. The engine's clock moves only
 * through `pass`, while a mocked `serverTime` follows it and can be shifted, which stands for
 * sleep. That way seconds, rests, new starts and repeated questions can be compared exactly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { frames, Label, resetEngine, stage, time } from '../../engine';
import { dropAll } from '../event/Singleton';
import { utilHooks } from './utilHooks';
import { TimeDownController } from './TimeDownController';

beforeEach(() => {
  resetEngine();
  dropAll();
  time.set(0);
});

const pass = (ms: number) => {
  // Whole frames only, so up to 16 ms more may pass: 1100 becomes 65 frames, or 1105 ms.
  for (let t = 0; t < ms; t += 17) frames.frame(17);
};

test('tells every second once, then the end; rests off the stage', () => {
  const label = stage.add(new Label());
  const told: unknown[] = [];
  const countdown = new TimeDownController(label);
  const load = frames.load;
  countdown.start(5000, (_, left) => told.push(left), () => told.push('end'));
  pass(2100);
  stage.remove(label);
  pass(1000);
  expect(told).toEqual([5000, 4000, 3000]);
  // Coming back tells 2000 at once: the time off the stage, about 3.1 s in all, has counted
  // although nothing was told.
  stage.add(label);
  pass(5000);
  expect(told).toEqual([5000, 4000, 3000, 2000, 1000, 0, 'end']);
  expect(frames.load).toBe(load + 1);
});

test('a new start replaces the last, and a stopped one is silent', () => {
  const told: number[] = [];
  const countdown = new TimeDownController(stage.add(new Label()));
  countdown.start(9000, (_, left) => told.push(left));
  countdown.start(3000, (_, left) => told.push(left));
  pass(1100);
  countdown.stop();
  pass(5000);
  expect(told).toEqual([9000, 3000, 2000]);
});

test('what a device has slept through is taken from the countdown as soon as the server says how late it is', () => {
  const told: number[] = [];
  let slept = 0;
  // The 100 keeps the start from being 0, with which the countdown would ignore the server's
  // clock.
  vi.spyOn(utilHooks, 'serverTime').mockImplementation(() => 100 + slept + time.sinceStart() / 1000);
  new TimeDownController(stage.add(new Label())).start(90_000, (_, left) => told.push(left));
  pass(1100);
  slept = 60;
  pass(1000);
  // The server counts about 62 s and the device 2; as they differ by more than 2 s, the server's
  // count is taken: 90 - 62 = 28.
  expect(told).toEqual([90_000, 89_000, 28_000]);
});

test.each(['has passed already', 'does not come'])('to a time of the server: the end is told once, and a next time that %s is asked for three times', (next) => {
  const label = stage.add(new Label());
  let now = 100;
  vi.spyOn(utilHooks, 'serverTime').mockImplementation(() => now + time.sinceStart() / 1000);
  now -= time.sinceStart() / 1000;
  const asked: number[] = [];
  const begun = time.sinceStart();
  const answer = (at: number) =>
    TimeDownController.until(label, at, () => {}, () => {
      asked.push(Math.round((time.sinceStart() - begun) / 1000));
      if (next !== 'does not come') answer(at);
    });
  // A time that has passed before any end was told sets no timer.
  answer(50);
  pass(30000);
  expect(asked).toEqual([]);
  answer(132);
  pass(40000);
  // The end comes at 32, then the delays of 2, 5 and 10 s follow; a fourth doesn't exist.
  expect(asked).toEqual([32, 34, 39, 49]);
});
