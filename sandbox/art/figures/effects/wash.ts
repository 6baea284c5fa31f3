/*
 * Gives three effects by name for bars and rows of values: two in which a slanted band of light
 * crosses from left to right, and one in which a rim breathes while sparks flash along it. They
 * are centred on 0, 0, so left and right ends are minus and plus half a width.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { lit } from '../../colours';
import { box, range } from '../../Pen';
import type { Effect, Piece } from '../ways';

const [WIDTH, HEIGHT] = [384, 30];

const effects: Readonly<Record<string, Effect>> = {
  /** Light that runs over a bar. */
  tmsaoguang: {
    frames: 30, colour: '#ffffff', size: [WIDTH * 1.2, 60],
    // The band starts at x = -162 and reaches 38 to its left, so at alpha 0 its edge lies at -200,
    // just past the bar's end at -192; it leaves on the right in the same way.
    draw: (pen, colour) => [{
      art: pen.flat('M-26 -15H38L26 15H-38Z', pen.blend(0, `${colour}/0`, `${colour}/0.9`, `${colour}/0`)),
      way: [[0, { alpha: 0, x: -WIDTH / 2 + 30 }, LINE], [0.1, { alpha: 1 }, LINE], [0.85, { alpha: 1 }, LINE], [1, { alpha: 0, x: WIDTH / 2 - 30 }]],
    }],
  },
  /** The same over a whole row, for a value that has risen. */
  tianmingshengji: {
    frames: 36, colour: '#ffd84a', size: [580, 70],
    draw: (pen, colour) => [
      { art: pen.flat(box(-280, -27, 560, 54, 12), colour, 0.45), way: [[0, { alpha: 0 }, EASE_OUT], [0.25, { alpha: 1 }, SMOOTH], [1, { alpha: 0 }]] },
      {
        art: pen.flat('M-50 -27H60L40 27H-70Z', pen.blend(0, '#ffffff/0', '#ffffff/0.9', '#ffffff/0')),
        way: [[0, { alpha: 0, x: -230 }, LINE], [0.1, { alpha: 1 }, LINE], [0.75, { alpha: 1 }, LINE], [0.9, { alpha: 0, x: 230 }]],
      },
    ],
  },
  /** A rim of gold with sparks, for a value of a high grade. */
  tmgaojibian: {
    frames: 72, colour: '#ffd84a', size: [WIDTH * 1.2, 70],
    draw(pen, colour) {
      const rim = (width: number, strength: number) => pen.stroke(box(-WIDTH / 2, -HEIGHT / 2, WIDTH, HEIGHT, 12), colour, width, strength);
      const sparks: Piece[] = range(7).map((i) => {
        // Seven sparks spread from x = -177 to 177, even ones on the lower edge and odd ones on
        // the upper. The remainder keeps at below 0.75, so at + 0.22 stays within the run: i = 3
        // gives 0.93 - 0.75 = 0.18.
        const x = (i / 6 - 0.5) * (WIDTH - 30), y = i % 2 ? -HEIGHT / 2 : HEIGHT / 2, at = (i * 0.31) % 0.75;
        return {
          art: pen.spark(0, 0, 10, lit(colour, 0.6)),
          way: [[0, { alpha: 0, x, y, size: 0.4 }, LINE], [at + 0.01, { alpha: 0 }, EASE_OUT], [at + 0.1, { alpha: 1, size: 1 }], [at + 0.22, { alpha: 0, size: 0.4 }]],
        };
      });
      // The rim has alpha 0.6 at both ends and the sparks have 0, so a repeat joins without a
      // jump.
      return [
        { art: rim(8, 0.35) + rim(3, 1), way: [[0, { alpha: 0.6 }, SMOOTH], [0.5, { alpha: 1 }, SMOOTH], [1, { alpha: 0.6 }]] },
        ...sparks,
      ];
    },
  },
};

/** What plays over washed values. */
export default effects;
