/*
 * Computes a round star chart in which lines and stars are placed by turn and radius through `at`.
 * No dice are used for the places, so the pattern is fixed. Circles and hour marks go down first,
 * then the small stars, and the dipper with its halos on top.
 */
import { oval, range } from './Pen';
import { sketch, type Sketch, type Wish } from './sketch';

const SIDE = 640;
const MIDDLE = SIDE / 2;
const PALE = '#b9c2ff';

/**
 * Turns are fractions of a full circle, starting at the right and running clockwise since y grows
 * downwards: 0.25 lies straight below the middle.
 */
const at = (turn: number, r: number) => [MIDDLE + Math.cos(turn * 2 * Math.PI) * r, MIDDLE + Math.sin(turn * 2 * Math.PI) * r] as const;

/** The northern sky as old charts show it: circles, hours, and the seven stars of the dipper. */
export const starChart = (wish: Wish): Sketch =>
  sketch(wish, SIDE, SIDE, (pen) => {
    const hours = range(28).map((i) => {
      // Every seventh of the 28 marks reaches out to the circle at 306, which gives four long
      // ones, a quarter turn apart.
      const [x1, y1] = at(i / 28, 250), [x2, y2] = at(i / 28, i % 7 ? 268 : 306);
      return pen.stroke(`M${x1} ${y1}L${x2} ${y2}`, PALE, i % 7 ? 1.6 : 3, 0.5);
    }).join('');
    const dipper = ([[0.02, 96], [0.07, 150], [0.16, 176], [0.22, 118], [0.34, 150], [0.42, 178], [0.5, 206]] as const).map(([turn, r]) => at(turn, r));
    const path = `M${dipper.map(([x, y]) => `${x} ${y}`).join('L')}`;
    const others = range(36).map((i) => {
      // Steps of 0.618 of a turn keep neighbours in the list far apart. The radius stays within 50
      // to 239, inside the circle at 250; for i = 4 the turn is 0.472 and the radius 50 + 212 %
      // 190 = 72.
      const [x, y] = at((i * 0.618) % 1, 50 + ((i * 53) % 190));
      return i % 5 ? pen.flat(oval(x, y, 1.6 + (i % 3)), PALE, 0.5) : pen.spark(x, y, 9, PALE);
    }).join('');
    return [306, 250, 190, 70].map((r, i) => pen.stroke(oval(MIDDLE, MIDDLE, r), PALE, i ? 1.6 : 3, 0.45)).join('') + hours + others +
      pen.stroke(path, '#ffe9a8', 2.4, 0.7) + dipper.map(([x, y]) => pen.halo(x, y, 20, '#ffe9a8', 0.7) + pen.spark(x, y, 15, '#fff6d0')).join('');
  });
