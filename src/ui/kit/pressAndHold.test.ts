/*
 * Holds and taps one button under a clock moved by hand, while a spy on `line.to.isAsking` decides
 * whether an answer is still awaited. The parts run on from each other: presses are counted from
 * one checkpoint to the next, and the finger left down by one step is lifted by a later one.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { frames, Group, stage, touches } from '../../engine';
import { line } from '../../framework/net/line';
import { tellSetback } from '../../framework/net/setback';
import { GoldButton } from './GoldButton';
import { pressAndHold } from './pressAndHold';

const pass = (ms: number) => {
  for (let i = 0; i < ms; i += 10) frames.frame(10);
};

test('a held button presses at the pace of the answers, and ends with what it needs', async () => {
  await play();
  const button = stage.add(new GoldButton());
  let presses = 0;
  // The array is filled from left to right, so it keeps the old count before the reset.
  const since = () => [presses, (presses = 0)][0];
  pressAndHold(button, () => void presses++);
  const isAsking = vi.spyOn(line.to!, 'isAsking', 'get').mockReturnValue(false);
  const down = () => touches.down(0, 20, 20);
  const up = () => touches.up(0, 20, 20);
  down();
  pass(400);
  expect(since()).toBe(0);
  up();
  expect(since()).toBe(1);
  down();
  pass(1040);
  // The hold begins at 500 ms, then beats at 600, 700, 800, 900 and 1000: six presses.
  expect(since()).toBe(6);
  isAsking.mockReturnValue(true);
  pass(1000);
  expect(since()).toBe(0);
  isAsking.mockReturnValue(false);
  pass(100);
  expect(since()).toBe(1);
  up();
  since();
  isAsking.mockReturnValue(true);
  for (let i = 0; i < 2; i++) {
    down();
    up();
  }
  pass(1000);
  expect(since()).toBe(0);
  isAsking.mockReturnValue(false);
  pass(100);
  // Each of the two waiting taps has its own retry, so both press once the line is free.
  expect(since()).toBe(2);
  down();
  pass(600);
  since();
  const cover = Object.assign(new Group(), { width: 720, height: 1280, touchable: true });
  const ends = { refused: tellSetback, covered: () => void stage.add(cover), left: () => button.removeSelf() };
  for (const [name, end] of Object.entries(ends)) {
    end();
    pass(1000);
    cover.removeSelf();
    up();
    expect([name, since()]).toEqual([name, 0]);
    down();
    pass(600);
    presses = 0;
  }
});
