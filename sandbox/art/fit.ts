import { Resvg } from '@resvg/resvg-js';
import type { Pen } from './Pen';

export interface Room {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Where within a view a drawing is at least as dense as `dense`, 0 to 255; null where it nowhere is. */
export function roomOf(
  pen: Pen, drawing: string, [left, top, width, height]: readonly [number, number, number, number], dots: number,
  dense: number,
): Room | null {
  const svg = pen.svg(dots, Math.round((dots * height) / width), drawing, [left, top, width, height]);
  const image = new Resvg(svg, { font: { loadSystemFonts: false } }).render();
  const { pixels } = image;
  let [x1, y1, x2, y2] = [image.width, image.height, -1, -1];
  for (let y = 0; y < image.height; y++) {
    for (let x = 0; x < image.width; x++) {
      if ((pixels[(y * image.width + x) * 4 + 3] ?? 0) < dense) continue;
      x1 = Math.min(x1, x);
      x2 = Math.max(x2, x);
      y1 = Math.min(y1, y);
      y2 = Math.max(y2, y);
    }
  }
  const unit = width / dots;
  return x2 < 0
    ? null
    : { x: left + x1 * unit, y: top + y1 * unit, width: (x2 - x1 + 1) * unit, height: (y2 - y1 + 1) * unit };
}

/** Brings a drawing of the field of 100 by 100 to the middle and to a full size; glows do not count. */
export function fit(pen: Pen, drawing: string, full = 94, most = 1.4) {
  const room = roomOf(pen, drawing, [-40, -40, 180, 180], 56, 215);
  if (!room) return drawing;
  const scale = Math.min(most, full / room.width, full / room.height);
  return pen.at(50 - (room.x + room.width / 2) * scale, 50 - (room.y + room.height / 2) * scale, drawing, 0, scale);
}
