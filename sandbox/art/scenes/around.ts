/*
 * Builds scenery for pictures that repeat sideways with a period of `width`. Single things are
 * drawn again one width away when they stand near an edge, wave lines complete whole turns within
 * the width, and mountains borrow their neighbours from the other end. A caller must use the same
 * width throughout a picture, or the two ends no longer meet.
 */
import { type Colour, dim, lit, mix } from '../colours';
import { type Pen, polygon, range } from '../Pen';

/** Something in a picture that goes on where it ends: what stands across its edge is drawn on both sides. */
export const around = (pen: Pen, width: number, x: number, y: number, reach: number, art: string, turn = 0, size = 1) => {
  const one = (at: number) => pen.at(at, y, art, turn, size);
  return one(x) + (x < reach ? one(x + width) : '') + (x > width - reach ? one(x - width) : '');
};

/** A line of soft waves that ends as high as it begins. */
export function rolling(width: number, y: number, high: number, turns: number, shift = 0): (x: number) => number {
  // The line closes only if `turns` is a whole number; `turns * 2 + 1` is then whole as well. The
  // two sines together stay within 1.4 times `high` of `y`.
  const part = (2 * Math.PI) / width;
  return (x) => y + Math.sin(x * part * turns + shift) * high + Math.sin(x * part * (turns * 2 + 1) + shift * 3) * high * 0.4;
}

/** The ground below such a line. */
export const below = (width: number, bottom: number, line: (x: number) => number) =>
  polygon([[-20, bottom], ...range(Math.round(width / 30) + 3).map((i): [number, number] => [(i - 1) * 30, line((i - 1) * 30)]), [width + 60, bottom]]);

/** Mountains without an end; `flat` ones have a table on top. */
export function ridge(pen: Pen, width: number, foot: number, high: number, count: number, colour: Colour, flat = 0) {
  const peaks = range(count).map((i) => ({ x: ((i + pen.dice.between(0.2, 0.8)) * width) / count, y: foot - high * pen.dice.between(0.55, 1) }));
  // Puts the last peak in front of the first and the first behind the last, one width away. With
  // `count` 4, `i` 0 takes peak 3 moved by -width and `i` 5 takes peak 0 moved by +width, so the
  // slopes across the seam match.
  const all = range(count + 2).map((i) => ({ ...peaks[(i - 1 + count) % count]!, turn: Math.floor((i - 1) / count) * width })).map(({ x, y, turn }) => [x + turn, y] as const);
  const half = (width / count) * 0.5 * flat;
  const outline = all.flatMap(([x, y], i): [number, number][] => {
    const next = all[i + 1];
    const top: [number, number][] = flat ? [[x - half, y + 6], [x - half * 0.9, y], [x + half * 0.8, y + 3], [x + half, y + 10]] : [[x, y]];
    return next ? [...top, [(x + next[0]) / 2, foot - high * 0.22]] : top;
  });
  const shape = polygon([[-width, foot + 200], ...outline, [width * 2, foot + 200]]);
  const sides = all.map(([x, y]) => {
    const fall = foot - y;
    return pen.flat(polygon([[x + half, y], [x + half + fall * 0.7, foot + 60], [x + half * 0.6 + fall * 0.1, foot + 60], [x + half * 0.7 - fall * 0.06, y + fall * 0.4]]), dim(colour, 0.3), 0.45) +
      (flat ? [0.16, 0.3, 0.5].map((at) => pen.stroke(`M${x - half * 0.92} ${y + fall * at}L${x + half * 0.86} ${y + fall * (at + 0.02)}`, lit(colour, 0.5), 5, 0.45)).join('')
        : pen.flat(polygon([[x, y], [x - fall * 0.16, y + fall * 0.26], [x - fall * 0.03, y + fall * 0.2], [x + fall * 0.1, y + fall * 0.3], [x + fall * 0.17, y + fall * 0.24]]), lit(colour, 0.6), 0.7));
  }).join('');
  return pen.flat(shape, pen.blend(90, lit(colour, 0.2), colour, mix(colour, lit(colour, 0.4), 0.5))) + pen.clip(shape, sides);
}
