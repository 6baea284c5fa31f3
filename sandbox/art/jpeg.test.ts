/*
 * Writes a small picture with `encodeJpeg`, lets Resvg read it back from inside an SVG, and
 * compares the bytes.
 */
import { Resvg } from '@resvg/resvg-js';
import { expect, test } from 'vitest';
import { encodeJpeg } from './jpeg';

test('a picture of odd sides looks the same after it was written', () => {
  // Neither side divides by 16, so the blocks at the right and lower edges have to be filled up.
  const [width, height] = [45, 27];
  const data = Uint8Array.from({ length: width * height * 4 }, (_, i) => {
    const at = i >> 2, x = at % width, y = Math.floor(at / width);
    // Slow changes of colour, and a white field with hard edges.
    return x > 15 && x < 32 && y > 15 ? 255 : [x * 5, y * 9, 200 - x * 2, 255][i & 3]!;
  });
  const file = Buffer.from(encodeJpeg({ width, height, data })).toString('base64');
  const image = `<image width="${width}" height="${height}" href="data:image/jpeg;base64,${file}"/>`;
  const { pixels } = new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${image}</svg>`).render();
  // The mean difference per byte, alpha included.
  const off = data.reduce((sum, value, i) => sum + Math.abs(value - pixels[i]!), 0) / data.length;
  expect(off).toBeLessThan(4);
});
