/*
 * Holds the two short effects of the bounty board, keyed by name: a puff of light with flying
 * scraps, and a band of light that sweeps across a wide note.
 */
import { EASE_OUT, LINE } from '../../../../src/engine/anim/SkeletonData';
import { lit } from '../../colours';
import { box, range } from '../../Pen';
import { type Effect, flash, spray } from '../ways';

const effects: Readonly<Record<string, Effect>> = {
  /** A note is nailed to the board: scraps of paper fly. */
  zhipian: {
    frames: 36, colour: '#ffe7b0', size: [220, 180],
    draw: (pen, colour) => [
      flash(pen.halo(0, 0, 50, colour, 0.8), 0.3, 1.3, 0, 0.5),
      ...spray(12, (i) => pen.solid(box(-6, -4, 8 + (i % 3) * 3, 8, 1), i % 3 ? '#fff2d0' : '#e8b85a', { line: 1.2, edge: 1 }), 88, 0, 1, 34),
    ],
  },
  /** Heroes set out: light runs over the whole note. */
  huadong: {
    frames: 40, colour: '#ffd97a', size: [760, 130],
    // The sparks start 0.1 apart from left to right, at x -270 to 230, so they light up in the
    // direction the band travels. The last starts at 0.5 and is gone at 0.92, still inside the
    // run.
    draw: (pen, colour) => [
      {
        art: pen.flat('M-60 -58H70L44 58H-86Z', pen.blend(0, `${colour}/0`, `${lit(colour, 0.5)}/0.85`, `${colour}/0`)),
        way: [[0, { alpha: 0, x: -300 }, EASE_OUT], [0.12, { alpha: 1 }, LINE], [0.75, { alpha: 1 }, LINE], [1, { alpha: 0, x: 290 }]],
      },
      ...range(6).map((i) => ({
        art: pen.spark(0, 0, 11, lit(colour, 0.5)),
        way: [
          [i * 0.1, { alpha: 0, x: i * 100 - 270, y: i % 2 ? 30 : -26, size: 0.3 }, EASE_OUT], [i * 0.1 + 0.14, { alpha: 1, size: 1 }, LINE], [i * 0.1 + 0.42, { alpha: 0, size: 0.3 }],
        ] as const,
      })),
    ],
  },
};

/** What plays on the bounty board. */
export default effects;
