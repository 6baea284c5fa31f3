/*
 * Describes five festival effects as data and exports them in a table by name. Each gives its
 * length in frames, a colour and a draw function that returns pieces. A piece pairs art with a
 * way: keys of time, state and easing, with times from 0 to 1 over the whole effect. Bursts come
 * from the shared helpers, while drifting and pulsing pieces write out their keys by hand.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { GOLD, lit } from '../../colours';
import { oval, range } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray, stream } from '../ways';

const petal = 'M0 -9Q10 -4 6 6Q0 10 -6 6Q-10 -4 0 -9Z';
/**
 * Picked with i % 3 and a non-null assertion, so the list must keep three entries.
 */
const PINK = ['#f8a8c0', '#ffffff', '#f07a9c'] as const;

/** A lamp begins to shine. */
const light: Effect = {
  frames: 40, colour: '#ffe27a',
  draw: (pen, colour) => [
    flash(pen.halo(0, 0, 74, colour, 1), 0.2, 1.2, 0, 0.9, 0.35), flash(ring(pen, 40, colour), 0.2, 1.3, 0.2, 0.8),
    ...spray(9, (i) => pen.spark(0, 0, i % 2 ? 11 : 15, i % 3 ? '#fff6d0' : colour), 84, 0.22, 1, 16),
  ],
};

/** Something grows: earth flies, then leaves and light rise. */
const grow: Effect = {
  frames: 54, colour: '#8fe07a',
  // The stages overlap: earth first, the glow on the ground from 0.2, leaves last. The closing map
  // squeezes the stream's times into 0.3 to 1, so a key at 0.5 lands on 0.65.
  draw: (pen, colour) => [
    ...spray(8, (i) => pen.solid(oval(0, 0, 7 + (i % 3) * 2, 5 + (i % 2) * 2), '#7e5030', { line: 1.6, edge: 1.4 }), 76, 0, 0.5, 60),
    { art: pen.at(0, 0, pen.halo(0, 0, 96, colour, 0.9), 0, [1, 0.4]), way: [[0.2, { alpha: 0, size: 0.4, y: 20 }, EASE_OUT], [0.45, { alpha: 1, size: 1 }, LINE], [1, { alpha: 0, size: 1.2 }]] },
    ...stream(11, (i) => (i % 3 ? pen.spark(0, 0, 13, i % 2 ? lit(colour, 0.5) : '#fff6d0') : pen.solid('M0 0Q8 -14 26 -10Q20 5 0 0Z', '#5aa64e', { line: 1.6, edge: 1.6 })), 30, -110, 150, 0.5).map((part): Piece => (
      { ...part, way: part.way.map(([at, state, how]) => [0.3 + at * 0.7, state, how] as const) })),
  ],
};

/** Light and petals around a card. */
const wish: Effect = {
  frames: 50, colour: '#ffd25a',
  draw: (pen, colour) => [
    flash(pen.halo(0, 0, 120, colour, 0.9), 0.4, 1.2, 0, 0.9), flash(ring(pen, 70, GOLD), 0.3, 1.3, 0.08, 0.7),
    ...spray(12, (i) => (i % 2 ? pen.spark(0, 0, 14, '#fff6d0') : pen.solid(petal, PINK[i % 3]!, { line: 1.4, edge: 1.4 })), 128, 0.06, 1, 44),
  ],
};

/** Petals drift over the whole page. */
const petals: Effect = {
  frames: 66, colour: '#f8a8c0', size: [720, 900],
  draw: (pen) => range(26).map((i): Piece => {
    // Multiplying modulo 100 scatters the petals without chance, so the picture is the same at
    // every drawing: petal 1 gets x -21.6 and y -287. The latest begin is 7 * 0.045 = 0.315, which
    // puts the last key at 0.975, just inside the effect.
    const x = (((i * 47) % 100) / 100 - 0.5) * 720, y = (((i * 29) % 100) / 100 - 0.7) * 700, begin = (i % 8) * 0.045;
    return {
      art: pen.at(0, 0, pen.solid(petal, PINK[i % 3]!, { line: 1.4, edge: 1.6 }), 0, 1.2 + (i % 4) * 0.35),
      way: [
        [begin, { alpha: 0, x: x - 90, y, turn: 0 }, LINE], [begin + 0.12, { alpha: 1 }, SMOOTH], [begin + 0.4, { x: x + 20, y: y + 110, turn: 150, alpha: 1 }, SMOOTH],
        [begin + 0.66, { alpha: 0, x: x + 130, y: y + 250, turn: 300 }],
      ],
    };
  }),
};

/** A day that can be taken: its rim shines. */
const day: Effect = {
  frames: 90, colour: '#ffd25a',
  // The glow ends as it began, so it can repeat without a jump. The latest spark starts at 0.6 and
  // is gone by 0.86.
  draw: (pen, colour) => [
    { art: pen.halo(0, 0, 92, colour, 0.55), way: [[0, { alpha: 0.25, size: 0.9 }, SMOOTH], [0.5, { alpha: 0.9, size: 1.05 }, SMOOTH], [1, { alpha: 0.25, size: 0.9 }]] },
    ...[[-52, -78, 0.1], [54, -40, 0.4], [-50, 54, 0.6], [50, 80, 0.25]].map(([x = 0, y = 0, at = 0]): Piece => ({
      art: pen.spark(0, 0, 15, '#fff6d0'),
      way: [[0, { alpha: 0, x, y, size: 0.3 }, LINE], [at, { alpha: 0 }, SMOOTH], [at + 0.12, { alpha: 1, size: 1 }, SMOOTH], [at + 0.26, { alpha: 0, size: 0.3 }, LINE], [1, { alpha: 0 }]],
    })),
  ],
};

const effects: Readonly<Record<string, Effect>> = {
  festival_light: light, festival_grow: grow, festival_wish: wish, festival_petals: petals, festival_day: day,
};

/** What trees and days of an event show. */
export default effects;
