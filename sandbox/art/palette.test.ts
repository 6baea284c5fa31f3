/*
 * Reduces a made-up picture with paletteOf, then looks each pixel's colour up again to measure the
 * worst error in any channel.
 */
import { expect, test } from 'vitest';
import { paletteOf } from './palette';

test('256 colours come near to thousands, and what is clear stays clear', () => {
  const [width, height] = [64, 64];
  const data = Uint8Array.from({ length: width * height * 4 }, (_, i) => {
    const x = (i >> 2) % width, y = Math.floor((i >> 2) / width);
    // The left eight columns are wholly clear; elsewhere x=10, y=5 gives 40, 20, 90, 250.
    return x < 8 ? 0 : [x * 4, y * 4, 90, 255 - y][i & 3]!;
  });
  const { colours, pixels } = paletteOf({ width, height, data });
  expect(colours.length).toBeLessThanOrEqual(256);
  expect(colours[pixels[0]!]).toEqual([0, 0, 0, 0]);
  const most = data.reduce((worst, value, i) => Math.max(worst, Math.abs(value - colours[pixels[i >> 2]!]![i & 3]!)), 0);
  expect(most).toBeLessThan(16);
});
