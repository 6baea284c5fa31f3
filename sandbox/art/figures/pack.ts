/*
 * Places pictures of given sizes on one atlas page and returns its size with each picture's
 * rectangle.
 */
import type { AtlasData } from '../../../src/engine/anim/SkeletonData';

const GAP = 2;

/** Lays pictures on one page, the high ones first, row under row. */
export function pack(sizes: readonly (readonly [name: string, width: number, height: number])[]) {
  const area = sizes.reduce((sum, [, w, h]) => sum + (w + GAP) * (h + GAP), 0);
  const widest = Math.max(...sizes.map(([, w]) => w)) + GAP;
  // Three pictures of 10 by 10 give an area of 432 and a width of 24, so two fill a row.
  const width = Math.ceil(Math.max(widest, Math.sqrt(area * 1.1)) / 4) * 4;
  const pictures: Record<string, AtlasData['pictures'][string]> = {};
  let x = 0;
  let y = 0;
  let row = 0;
  for (const [name, w, h] of [...sizes].sort((a, b) => b[2] - a[2])) {
    if (x + w + GAP > width) {
      x = 0;
      y += row;
      row = 0;
    }
    pictures[name] = [x, y, w, h];
    x += w + GAP;
    row = Math.max(row, h + GAP);
  }
  return { width, height: Math.ceil((y + row) / 4) * 4, pictures };
}
