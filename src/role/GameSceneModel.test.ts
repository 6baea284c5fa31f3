/*
 * Drives the server clock with simulated frames and records which hour and day events it
 * dispatches. Each test sets `serverTime` shortly before a turning point, lets frames pass over
 * it, and checks what was heard. The model must be created after the engine is reset, because its
 * constructor registers the frame callback that moves the clock.
 */
import { beforeEach, expect, test } from 'vitest';
import { frames, resetEngine, time } from '../engine';
import { dropAll } from '../framework/event/Singleton';
import { GameSceneModel } from './GameSceneModel';

const SHANGHAI = -480;
/**
 * Months count from 0, so this is 16:00 UTC on 1 May, which is midnight at UTC+8, in seconds.
 */
const MIDNIGHT = Date.UTC(2024, 4, 1, 16) / 1000;
let model: GameSceneModel;
let heard: string[];

beforeEach(() => {
  resetEngine();
  dropAll();
  time.set(0);
  time.setZone(SHANGHAI);
  model = GameSceneModel.ins();
  heard = [];
  for (const event of ['EVENT_ZERO_HOUR', 'EVENT_FIVE_HOUR', 'EVENT_23_HOUR']) model.onEv(event, () => heard.push(event), {});
});

/**
 * Runs whole frames, so it can overshoot: 1000 ms at 16 ms takes 63 frames, or 1008 ms.
 */
function pass(ms: number, frame = 16) {
  for (let passed = 0; passed < ms; passed += frame) frames.frame(frame);
}

test('the clock stands until the server sets it, and then runs with the frames', () => {
  pass(1000);
  expect(model.serverTime).toBe(0);
  model.serverTime = 1_700_000_000;
  pass(1500, 20);
  expect(model.serverTime).toBeCloseTo(1_700_000_001.5);
  expect([model.getLeftTime(1_700_000_011.5), model.getLeftTime(5), model.getLeftTime(0)]).toEqual([expect.closeTo(10), 0, 0]);
});

test.each([
  ['with even frames', 16, 0],
  ['with frames that never meet the second', 37, 0.013],
  ['with slow frames', 700, 0.9],
])('midnight comes once, %s', (_, frame, offset) => {
  model.serverTime = MIDNIGHT - 10 + offset;
  pass(20_000, frame);
  expect(heard).toEqual(['EVENT_ZERO_HOUR']);
});

test('midnight comes once when the server sets the clock back by its fraction just then', () => {
  model.serverTime = MIDNIGHT - 3.5;
  pass(4200);
  // The step back is less than `AWAY`, so `told` stays past midnight and the second crossing is
  // silent.
  model.serverTime = MIDNIGHT - 0.2;
  pass(3000);
  expect(heard).toEqual(['EVENT_ZERO_HOUR']);
});

test('an hour that is slept through is not made up for: the clock has leapt', () => {
  model.serverTime = MIDNIGHT - 30;
  pass(2000);
  model.onEv('CLOCK_LEAPT', () => heard.push('CLOCK_LEAPT'), {});
  // One frame carries the clock over midnight by far more than `AWAY`, so only the leap is told.
  frames.frame(60_000);
  pass(3000);
  expect(heard).toEqual(['CLOCK_LEAPT']);
});

test.each([
  ['in the game', SHANGHAI, 16],
  ['away', SHANGHAI, 3_600_000],
  ['abroad', 0, 16],
])('a new day is told once to one who is %s', (_, zone, ms) => {
  let days = 0;
  time.setZone(zone);
  model.onEv('NEW_DAY', () => days++, {});
  model.serverTime = MIDNIGHT + 5 * 3600 - 3;
  pass(2000);
  expect(days).toBe(0);
  frames.frame(ms);
  pass(6000);
  expect(days).toBe(1);
});

test('the hours are those of the device, and days for the game turn at five', () => {
  time.setZone(0);
  model.setServerOpenDay(10);
  // This is 04:59:58 UTC, so the open day still counts as 10 - 1 = 9.
  model.serverTime = MIDNIGHT + 13 * 3600 - 2;
  pass(1000);
  expect(model.getSvrOpenDay5H()).toBe(9);
  pass(3000);
  expect([heard, model.getSvrOpenDay5H()]).toEqual([['EVENT_FIVE_HOUR'], 10]);
});
