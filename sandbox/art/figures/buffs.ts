/*
 * Describes signs of suffering as short animations. An entry gives its length in frames, a colour
 * and a `draw` that makes pieces with the pen it is handed. A piece pairs its art with a way,
 * whose keys lie at times between 0 and 1.
 */
import { EASE_OUT, LINE, PAST, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { range } from '../Pen';
import { type Effect, flash, type Piece } from './ways';

/** What somebody suffers from, as it stands above his head. */
export const buffs = {
  sleep: {
    frames: 90, colour: '#8fb4ff',
    // A letter sets out 0.22 after the one before; the third starts at 0.44 and has faded by 0.98,
    // so a fourth would run past 1.
    draw: (pen, colour) =>
      range(3).map((i): Piece => ({
        art: pen.solid('M-14 -15H14V-7L-3 7H14V15H-14V7L3 -7H-14Z', colour, { line: 3, ink: '#2b3160', edge: 2, paint: pen.blend(90, '#ffffff', colour) }),
        way: [[i * 0.22, { alpha: 0, x: 4, y: 8, size: 0.4, turn: -14 }, EASE_OUT], [i * 0.22 + 0.14, { alpha: 1, x: 14, y: -14, size: 0.75, turn: 10 }, SMOOTH], [i * 0.22 + 0.38, { alpha: 1, x: 20, y: -42, size: 1.1, turn: -8 }, SMOOTH], [i * 0.22 + 0.54, { alpha: 0, x: 42, y: -66, size: 1.4, turn: 12 }]],
      })),
  },
  hush: {
    frames: 60, colour: '#b58cff',
    // The last key repeats the size and turn of the first, so the sway closes without a jump.
    draw: (pen, colour) => [{
      art: pen.solid('M-34 -24Q-34 -34 -24 -34H24Q34 -34 34 -24V4Q34 14 24 14H2L-12 28L-12 14H-24Q-34 14 -34 4Z', '#fff6e4', { line: 3, ink: '#2b3160', edge: 3 }) +
        [-15, 0, 15].map((x) => pen.ball(x, -10, 4.4, '#6a74b8', 0)).join('') + pen.stroke('M-26 -28L26 8M26 -28L-26 8', '#2b3160', 10) + pen.stroke('M-26 -28L26 8M26 -28L-26 8', colour, 5.4),
      way: [[0, { alpha: 1, size: 1, turn: -4 }, SMOOTH], [0.5, { size: 1.06, turn: 4 }, SMOOTH], [1, { size: 1, turn: -4 }]],
    }],
  },
  taunt: {
    frames: 40, colour: '#ff4a3c',
    draw(pen, colour) {
      // The dark strokes all come before the coloured ones, so no rim cuts across a neighbour;
      // widths 14 and 7.4 leave 3.3 of dark on either side.
      const vein = range(4).map((i) => pen.at(0, 0, pen.stroke('M6 -26Q7 -7 26 -6', '#4a0c10', 14), i * 90)).join('') + range(4).map((i) => pen.at(0, 0, pen.stroke('M6 -26Q7 -7 26 -6', colour, 7.4), i * 90)).join('');
      return [
        flash(pen.halo(0, 0, 60, colour, 0.7), 0.6, 1.2, 0, 1),
        { art: vein, way: [[0, { alpha: 1, size: 0.8 }, PAST], [0.25, { size: 1.2, turn: 8 }, SMOOTH], [0.5, { size: 0.9, turn: -4 }, PAST], [0.75, { size: 1.2, turn: 6 }, LINE], [1, { size: 0.8, turn: 0 }]] },
      ];
    },
  },
} satisfies Record<string, Effect>;
