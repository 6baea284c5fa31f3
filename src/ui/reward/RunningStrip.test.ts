/*
 * Runs the strip on a bare stage with hand-driven frames, so that its place at a given time can be
 * foretold.
 */
import { beforeEach, expect, test } from 'vitest';
import { frames, Group, resetEngine, stage, touches } from '../../engine';
import { RunningStrip } from './RunningStrip';

beforeEach(resetEngine);

function stripOf(contentWidth: number) {
  const strip = Object.assign(stage.add(new RunningStrip()), { width: 300, height: 100 });
  const view = strip.add(new Group());
  view.add(Object.assign(new Group(), { width: contentWidth, height: 100 }));
  frames.frame(0);
  return { strip, view };
}

/**
 * Goes in steps of 10 ms, so rests and runs of the tween follow each other as in play.
 */
const pass = (ms: number) => {
  for (let i = 0; i < ms; i += 10) frames.frame(10);
};

// Content of 500 in a strip of 300 leaves 200 to run: 1 s of rest, 2 s of running, 1 s of rest,
// then back, sampled each second. Content of 200 leaves (300 - 200) / 2 = 50 on either side.
test.each([
  ['too long runs to and fro', 500, [0, 0, 100, 200, 200, 100, 0], 0],
  ['that fits rests in the middle', 200, [0, 0, 0], 50],
])('content %s', (_, contentWidth, places, offset) => {
  const { strip, view } = stripOf(contentWidth);
  const seen = places.map(() => {
    const at = Math.round(strip.scrollX / 10) * 10;
    pass(1000);
    return at;
  });
  expect([seen, view.offsetX]).toEqual([places, offset]);
});

test('a finger takes it, and it goes on from there', () => {
  const { strip } = stripOf(500);
  touches.down(0, 200, 50);
  touches.move(0, 180, 50);
  touches.move(0, 140, 50);
  pass(3000);
  expect(strip.scrollX).toBe(40);
  touches.up(0, 140, 50);
  // After the finger lifts it rests 1 s, then runs 0.5 s at 100 pixels a second: 40 + 50 = 90,
  // give or take 5.
  pass(1500);
  expect(strip.scrollX).toBeCloseTo(90, -1);
});
