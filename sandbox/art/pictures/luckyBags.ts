/*
 * Draws two pouch icons that differ in tone, and a strip on which a burst of light plays out frame
 * by frame. The strip is one sketch, 14 frames of 170 side by side, so 2380 wide.
 */
import { GOLD } from '../colours';
import { formOf } from '../items/forms';
import { oval, type Pen, range } from '../Pen';
import { icon, type Rule, type Sketch, sketch, type Wish } from '../sketch';

/** A bag that opens: so large is each of its frames. */
export const OPENING = { width: 170, height: 170, frames: 14 } as const;
const MIDDLE = OPENING.width / 2;

/** Light breaks out of it, and sparks fly. */
const bursting = (pen: Pen, part: number) => {
  // The ring grows fast and then slows, from 14 to 47 at a quarter and 80 at the end, just inside
  // the half width of 85. The fade works the other way: still 0.75 at half time, 0 at the end.
  const fade = 1 - part ** 2, far = 14 + 66 * Math.sqrt(part);
  const sparks = range(9).map((i) => {
    // 0.698 radians is about 40 degrees, so nine sparks fill the circle.
    const angle = i * 0.698 + 0.3, reach = far * (0.75 + (i % 3) * 0.14);
    return pen.at(MIDDLE + Math.cos(angle) * reach, MIDDLE + Math.sin(angle) * reach, pen.spark(0, 0, 13 - 8 * part, i % 2 ? '#fff6d0' : '#ffd25a'), part * 90);
  }).join('');
  return `<g opacity="${fade.toFixed(2)}">` + pen.halo(MIDDLE, MIDDLE, 30 + 54 * Math.sin(Math.PI * Math.min(1, part + 0.2)), '#ffe27a', 0.95) +
    pen.stroke(oval(MIDDLE, MIDDLE, far, far), '#fff3c0', 7 * (1 - part) + 1, 0.8) + sparks + '</g>';
};

const opening = (wish: Wish): Sketch => {
  const { width, height, frames } = OPENING;
  // Dividing by 13 and not 14 lets the last frame reach part 1, where the light is gone.
  return sketch({ ...wish, hints: {} }, width * frames, height, (pen) => range(frames).map((i) => pen.at(width * i, 0, bursting(pen, i / (frames - 1)))).join(''));
};

const closed = (tone: string) => (wish: Wish) => icon(wish, 100, (pen) => formOf('pouch')(pen, { tone, accent: GOLD, metal: GOLD, rank: 4 }));

export default [
  [/^mc\/fudai$/, opening],
  [/^lucky_bag_card/, closed('#d8483c')],
  [/^lucky_bag_key/, closed('#4a6fd0')],
] satisfies readonly Rule[];
