/*
 * Plays when a hero gets a gift: a beating heart, a spray of small hearts, or rings of light that
 * rise. The heart art is centred on the origin by one helper, so it can grow and spin in place,
 * and the small hearts take their shades in turn.
 */
import { EASE_OUT, LINE, PAST, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { heartArt } from '../../favour';
import { type Pen, range } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray, stream } from '../ways';

/** A heart about its middle. */
const heart = (pen: Pen, size: number, colour?: string) => pen.at(-66 * size, -60 * size, heartArt(pen, colour), 0, size);
const SHADES = ['#f0506e', '#ff8aa0', '#ffb25c'] as const;

/** A heart comes, and beats twice. */
const beat: Effect = {
  frames: 60, hit: 22, colour: '#ff8aa0', size: [460, 420],
  // The hit at frame 22 of 60 falls at about 0.37, beside the peak of the first beat at 0.36. Keep
  // them together when the length or the keys change.
  draw: (pen, colour) => [
    { art: pen.halo(0, 0, 190, colour, 0.8), glow: true, way: [[0, { alpha: 0, size: 0.4 }, EASE_OUT], [0.3, { alpha: 1, size: 1 }, SMOOTH], [0.7, { alpha: 0.7, size: 1.1 }, SMOOTH], [1, { alpha: 0, size: 1.2 }]] },
    {
      art: heart(pen, 1.7), way: [
        [0, { alpha: 0, size: 0.2, y: 60 }, PAST], [0.24, { alpha: 1, size: 1, y: 0 }, SMOOTH], [0.36, { size: 1.14 }, SMOOTH], [0.46, { size: 1 }, SMOOTH],
        [0.56, { size: 1.1 }, SMOOTH], [0.66, { size: 1, alpha: 1 }, SMOOTH], [1, { alpha: 0, size: 0.9, y: -30 }],
      ],
    },
    ...stream(8, (i) => heart(pen, 0.16 + (i % 3) * 0.05, SHADES[i % 3]), 130, -150, 380),
  ],
};

/** The gift has arrived: small hearts fly apart. */
const joy: Effect = {
  frames: 54, colour: '#ffd0a0', size: [560, 460],
  draw: (pen, colour) => [
    flash(pen.halo(0, 0, 170, colour, 0.9), 0.3, 1.3, 0, 0.6),
    flash(ring(pen, 120, '#ff9ab0'), 0.3, 1.5, 0, 0.6),
    ...spray(12, (i) => heart(pen, 0.2 + (i % 3) * 0.07, SHADES[i % 3]), 220, 0.02, 1, 40),
    ...spray(10, () => pen.spark(0, 0, 14, '#fff3d0'), 170, 0.05, 0.8),
  ],
};

/** Light rises over the hero. */
const glow: Effect = {
  frames: 48, colour: '#ffe0a8', size: [420, 640],
  // Each ring sets out 0.16 after the one before and ends 0.18 after it, so later rings climb a
  // little more slowly. The third runs from 0.36 to 0.96; a fourth would end past 1.
  draw: (pen, colour) => [
    ...range(3).map((i): Piece => ({
      art: ring(pen, 130, colour, 0.28), glow: true,
      way: [[0, { alpha: 0, y: 230, size: 0.8 }, LINE], [0.04 + i * 0.16, { alpha: 0, y: 230 }, EASE_OUT], [0.3 + i * 0.16, { alpha: 0.9, y: 40, size: 1 }, SMOOTH], [0.6 + i * 0.18, { alpha: 0, y: -220, size: 0.7 }]],
    })),
    ...stream(10, () => pen.spark(0, 0, 12, '#fff6d8'), 240, -250, 320),
  ],
};

const effects: Readonly<Record<string, Effect>> = { haoganaixin: beat, haoganzengsong: joy, haoganliuguang: glow };

/** What plays when a hero is given something. */
export default effects;
