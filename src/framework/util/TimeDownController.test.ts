import { beforeEach, expect, test } from 'vitest';
import { frames, Label, resetEngine, stage, time } from '../../engine';
import { dropAll } from '../event/Singleton';
import { TimeDownController } from './TimeDownController';

beforeEach(() => {
  resetEngine();
  dropAll();
  time.set(0);
});

const pass = (ms: number) => {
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
