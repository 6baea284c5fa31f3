import { Resvg } from '@resvg/resvg-js';
import type { Pen } from './Pen';

const SIZE = 56;
const AROUND = 40;

/** Brings a drawing of the field of 100 by 100 to the middle and to a full size; glows do not count. */
export function fit(pen: Pen, drawing: string, room = 94, most = 1.4) {
  const view = [-AROUND, -AROUND, 100 + 2 * AROUND, 100 + 2 * AROUND] as const;
  const { pixels, width, height } = new Resvg(pen.svg(SIZE, SIZE, drawing, view), { font: { loadSystemFonts: false } }).render();
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if ((pixels[(y * width + x) * 4 + 3] ?? 0) < 215) continue;
      left = Math.min(left, x);
      right = Math.max(right, x);
      top = Math.min(top, y);
      bottom = Math.max(bottom, y);
    }
  }
  if (right < 0) return drawing;
  const unit = view[2] / SIZE;
  const scale = Math.min(most, room / ((right - left + 1) * unit), room / ((bottom - top + 1) * unit));
  const [x, y] = [((left + right + 1) / 2) * unit - AROUND, ((top + bottom + 1) / 2) * unit - AROUND];
  return pen.at(50 - x * scale, 50 - y * scale, drawing, 0, scale);
}
