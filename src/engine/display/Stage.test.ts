/*
 * Checks how the stage turns the size of a screen into its own height and covered edges, and when
 * it raises "resize".
 */
import { expect, test } from 'vitest';
import { Stage } from './Stage';

// The long phone gives 720 * 2532 / 1170, rounded to 1558; the tablet would give 960 and is held
// at 1280.
test.each([
  ['a phone', 1080, 1920, 1280],
  ['a long phone', 1170, 2532, 1558],
  ['a tablet', 1536, 2048, 1280],
  ['a desk', 1920, 1080, 1280],
])('the stage takes the height of %s', (_, width, height, expected) => {
  const stage = new Stage();
  stage.settle();
  let told = 0;
  stage.on('resize', () => told++);
  stage.fit(width, height);
  stage.settle();
  expect([stage.width, stage.height, told]).toEqual([720, expected, expected === 1280 ? 0 : 1]);
});

test('what the device covers is measured on the stage, without the free borders, and told when it changes', () => {
  const stage = new Stage();
  let told = 0;
  stage.on('resize', () => told++);
  stage.fit(390, 844, 47, 34);
  // One stage pixel is 390 / 720 = 0.542 screen pixels here, so 47 becomes 87 and 34 becomes 63.
  expect([stage.covered, told]).toEqual([{ top: 87, bottom: 63 }, 1]);
  stage.fit(390, 844, 47, 34);
  expect(told).toBe(1);
  // Lying on its side, the phone covers none of it.
  stage.fit(844, 390);
  expect(stage.covered).toEqual({ top: 0, bottom: 0 });
});
