/*
 * Strikes a `Jolt` five times a frame and checks that throw and hold stay bounded, then that all
 * of it ends.
 */
import { expect, test } from 'vitest';
import { Jolt } from './Jolt';

test('a hail of blows neither throws a fighter out of his place nor freezes him, and a last blow holds him longer', () => {
  const jolt = new Jolt();
  let farthest = 0, held = 0;
  for (let frame = 0; frame < 120; frame++) {
    for (let i = 0; i < 5; i++) jolt.strike(38);
    jolt.hold(50);
    jolt.pass(16);
    farthest = Math.max(farthest, jolt.back.value);
    if (jolt.isHeld) held++;
  }
  expect(farthest).toBeGreaterThan(20);
  expect(farthest).toBeLessThan(60);
  // A hold of 50 covers three frames of 16 ms, and an equal one counts again only after 19: about
  // 21 in 120.
  expect(held).toBeLessThan(30);
  jolt.hold(50);
  jolt.hold(120);
  for (let i = 0; i < 6; i++) jolt.pass(16);
  expect(jolt.isHeld).toBe(true);
  for (let i = 0; i < 60; i++) jolt.pass(16);
  expect([jolt.isHeld, jolt.back.value, jolt.matrices]).toEqual([false, 0, null]);
});
