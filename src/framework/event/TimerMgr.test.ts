/*
 * Drives the timers by stepping frames by hand, then compares what the handlers were told or how
 * often they ran. Timers fire only within a frame, so nothing runs between steps. The last test
 * covers the pool that timer objects come from.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { frames, Group, stage, time } from '../../engine';
import { ObjectPool } from './ObjectPool';
import { TimerMgr } from './TimerMgr';

let timers: TimerMgr;
beforeEach(() => {
  TimerMgr.drop();
  timers = TimerMgr.ins();
});

const pass = (ms: number) => {
  for (let t = 0; t < ms; t += 10) frames.frame(10);
};

test('a timer runs its times, then its end, and is gone', () => {
  const owner = {};
  const log: string[] = [];
  timers.doTimer(100, 3, () => log.push('run'), owner, () => log.push('end'));
  pass(1000);
  expect(log).toEqual(['run', 'run', 'run', 'end']);
  // The end follows the third run in the same frame, at 300 ms, but the timer is counted until the
  // next tick sweeps it out.
  expect(timers.count).toBe(0);
});

test('after a stall it catches up one run a frame', () => {
  const owner = {};
  const told: number[] = [];
  timers.doTimer(1000, 0, (elapsed) => told.push(elapsed), owner);
  frames.frame(3500);
  frames.frame(10);
  frames.frame(10);
  frames.frame(10);
  // Due at 1000, 2000 and 3000, it runs at 3500, 3510 and 3520; at 3530 it is silent, as the next
  // run is due at 4000.
  expect(told).toEqual([3500, 10, 10]);
  timers.removeAll(owner);
});

test('a stay in the background is told in one frame; the time scale changes what is told, not when', () => {
  const owner = {};
  const told: number[][] = [];
  time.set(0);
  timers.doTimer(10, 0, (...times) => told.push(times), owner);
  timers.onBackGround();
  time.pass(60000);
  timers.onFrontGround();
  pass(20);
  timers.setTimeScale(2);
  pass(10);
  expect(told).toEqual([[10, 60000], [10, 0], [20, 0]]);
  timers.removeAll(owner);
  time.set(null);
});

test('the same handler and owner have one timer; off the stage a view has none', () => {
  const view = new Group();
  const run = vi.fn();
  timers.doTimer(100, 0, run, view);
  timers.doTimer(20, 0, run, view);
  pass(100);
  expect(run).not.toHaveBeenCalled();
  stage.add(view);
  pass(100);
  // Runs passed over off the stage still moved the due time on, so 100 ms at a delay of 20 gives 5
  // runs, with none owed from before.
  expect(run).toHaveBeenCalledTimes(5);
  expect(timers.count).toBe(1);
  timers.removeAll(view);
  view.removeSelf();
});

test('a timer removed, or made, by another in the same frame does not run in it', () => {
  const owner = {};
  const late = vi.fn();
  const removed = vi.fn();
  timers.doFrame(1, 1, () => {
    timers.remove(removed, owner);
    // A delay of 0 is due already, but the tick copied its timers before running them, so this one
    // waits a frame.
    timers.doFrame(0, 1, late, owner);
  }, owner);
  timers.doFrame(1, 1, removed, owner);
  frames.frame(10);
  expect(late).not.toHaveBeenCalled();
  frames.frame(10);
  expect(late).toHaveBeenCalledOnce();
  expect(removed).not.toHaveBeenCalled();
});

test('the pool keeps an object once, and only its own', () => {
  class Leaf {}
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const leaf = ObjectPool.pop(Leaf);
  expect([ObjectPool.push(leaf), ObjectPool.push(leaf), ObjectPool.push(new Leaf())]).toEqual([true, false, false]);
  expect(warn).toHaveBeenCalledTimes(2);
  expect(ObjectPool.pop(Leaf)).toBe(leaf);
  warn.mockRestore();
});
