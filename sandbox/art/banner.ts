/*
 * Turns a row of ActivateData into a wide banner, or into null when the row leaves no name. A
 * landscape drawn with its own pen lies at the bottom, then a shade that is darkest on the left, a
 * glowing sign on the right and the name on the dark side.
 */
import { GOLD } from './colours';
import { fit } from './fit';
import { drawFunction } from './functions';
import { drawWords } from './marks';
import { box, Pen } from './Pen';
import { embed } from './raster';
import { rowsOf } from './rows';
import { placeOf } from './scenes/placeOf';
import { drawPlace } from './scenes/places';
import { type Sketch, sketch, type Wish } from './sketch';

const WIDTH = 656;
const HEIGHT = 260;

/** A function that is still to come: its name and its sign before a view of the isles. */
export function previewBanner(wish: Wish): Sketch | null {
  const { Info = '', ViewName = '' } = rowsOf('ActivateData')[wish.caught[0] ?? ''] ?? {};
  // The match is greedy, so only what follows the last 开启 stays; a text that ends there leads to
  // null.
  const name = String(Info).replace(/^.*开启/, '');
  if (!name) return null;
  return sketch(wish, WIDTH, HEIGHT, (pen) => {
    const view = new Pen(pen.dice);
    const [place, air] = placeOf(view, String(ViewName).toLowerCase());
    // 1000 * 656 / 720 is about 911, which keeps the proportions of the view.
    const scenery = embed(view.svg(720, 1000, drawPlace(view, place, 720, 1000, air)), [0, -300, WIDTH, 911], 1);
    const shade = pen.flat(box(0, 0, WIDTH, HEIGHT, 0), pen.blend(0, '#1a1030/0.72', '#1a1030/0.1/0.7', '#1a1030/0'));
    const sign = pen.halo(530, 130, 150, '#ffe9a0', 0.85) + pen.at(430, 30, fit(pen, drawFunction(pen, name)), 0, 2);
    const words = pen.at(34, 104, drawWords(pen, name, Math.min(58, 330 / Math.max(2, name.length))).drawing);
    return pen.clip(box(0, 0, WIDTH, HEIGHT, 12), scenery + shade + sign) + pen.stroke(box(2, 2, WIDTH - 4, HEIGHT - 4, 11), GOLD, 3) + words;
  }, 1);
}
