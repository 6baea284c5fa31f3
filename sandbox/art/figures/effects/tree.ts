/*
 * Gives two effects by name: drifting fireflies, and a band of light with three sparks. Both
 * return pieces whose ways list keys at rising parts of the run, and the repeated lights take
 * their places and starts from their index, not from chance.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { oval, range } from '../../Pen';
import type { Effect, Piece } from '../ways';

const COUNT = 16;
/** So far fireflies come from the middle. */
const [WIDE, HIGH] = [330, 430] as const;

/** Small lights that drift through the great tree. */
const fireflies: Effect = {
  frames: 420, colour: '#ffe9a0', size: [2 * WIDE, 2 * HIGH],
  draw: (pen, colour) => range(COUNT).map((i) => {
    // The factors 7 and 5 share no divisor with 16, so no two fireflies get the same x or the same
    // y; another COUNT must keep to this. For i = 0, x is (3/16 - 0.5) * 660 = -206.25. As at
    // stays below 0.6, the last key at + 0.38 stays below 1.
    const x = (((i * 7 + 3) % COUNT) / COUNT - 0.5) * 2 * WIDE, y = (((i * 5 + 1) % COUNT) / COUNT - 0.5) * 1.7 * HIGH, at = (i * 0.31) % 0.6;
    return {
      art: pen.halo(0, 0, 17, colour, 0.9) + pen.ball(0, 0, 3.4, '#fffbe0', 0),
      way: [
        [0, { alpha: 0, x, y, size: 0.5 }, SMOOTH], [at + 0.02, { alpha: 0 }, SMOOTH], [at + 0.14, { alpha: 1, x: x + 22, y: y - 34, size: 1 }, SMOOTH],
        [at + 0.26, { alpha: 0.5, x: x - 10, y: y - 66, size: 0.8 }, SMOOTH], [at + 0.38, { alpha: 0, x: x + 16, y: y - 100, size: 0.5 }, LINE],
      ],
    };
  }),
};

/** A number has grown: light runs over its line. */
const sweep: Effect = {
  frames: 40, colour: '#ffe07a',
  // The three sparks start together, 8 apart in height, but peak and fade 0.1 after one another,
  // the last at 0.9.
  draw: (pen, colour) => [
    {
      art: pen.flat(oval(0, 0, 120, 17), pen.bloom(0.5, 0.5, 0.5, `${colour}/0.85`, `${colour}/0.3`, `${colour}/0`)),
      way: [[0, { alpha: 0, x: 10, y: 18, wide: 0.3 }, EASE_OUT], [0.3, { alpha: 1, x: 40, wide: 1 }, LINE], [1, { alpha: 0, x: 80, wide: 1.2 }]],
    },
    ...range(3).map((i): Piece => ({
      art: pen.spark(0, 0, 12),
      way: [
        [0, { alpha: 0, x: -30, y: 10 + i * 8, size: 0.4 }, LINE], [0.08 + i * 0.1, { alpha: 1, size: 1 }, EASE_OUT], [0.7 + i * 0.1, { alpha: 0, x: 130 + i * 24, size: 0.4 }, LINE],
      ],
    })),
  ],
};

const effects: Readonly<Record<string, Effect>> = { cwpy_beijing: fireflies, fabaozhanlizhishuaxin: sweep };

/** What plays in the spirit tree. */
export default effects;
