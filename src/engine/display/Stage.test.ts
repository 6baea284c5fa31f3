import { expect, test } from 'vitest';
import { Stage } from './Stage';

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
