/*
 * Checks that grounds join at their ends: the jump from the last pixel column to the first may be
 * at most 2.5 times the larger jump between neighbouring columns at either edge.
 */
import { expect, test } from 'vitest';
import { sketchOf } from '../kinds';
import { pixelsOf } from '../raster';

/** How far two columns of a picture differ. */
function step({ width, height, data }: ReturnType<typeof pixelsOf>, a: number, b: number): number {
  // Adds up the absolute differences of the four channel bytes, row by row.
  let sum = 0;
  for (let y = 0; y < height; y++) for (let k = 0; k < 4; k++) sum += Math.abs(data[(y * width + a) * 4 + k]! - data[(y * width + b) * 4 + k]!);
  return sum;
}

test.each(['001', '003', '004', '005', '006', '007', '013', '101', '103', '105', '107', '109'])('ground %s goes on where it ends, far and near', (map) => {
  for (const layer of ['behind1', '1']) {
    const picture = pixelsOf(sketchOf(`fight/map/map_${map}/${layer}.png`).svg, 0.5, false), { width } = picture;
    const beside = Math.max(step(picture, 0, 1), step(picture, width - 2, width - 1));
    expect(step(picture, width - 1, 0)).toBeLessThanOrEqual(beside * 2.5);
  }
});
