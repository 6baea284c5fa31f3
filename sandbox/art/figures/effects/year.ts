/*
 * Gives three effects by name, each a list of pieces put together from flashes, sprays and, for
 * the torn paper, two mirrored halves. The helpers build pieces around 0, 0; the crackers reuse
 * them at five places by shifting the finished ways afterwards.
 */
import { EASE_IN, EASE_OUT } from '../../../../src/engine/anim/SkeletonData';
import { type Colour, GOLD, lit } from '../../colours';
import { box, oval, type Pen, star } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray } from '../ways';

const RED = '#e8483c';
const slip = (pen: Pen, tone: Colour, size = 1) => pen.flat(box(-7 * size, -4 * size, 14 * size, 8 * size, 1.5), tone);

/** Something is opened: light breaks out, and gold and red paper fly. */
const opening: Effect = {
  frames: 40, colour: GOLD, size: [300, 300],
  // Of the sixteen scraps, the six whose index divides by 3 are sparks; the other ten are paper,
  // five red for odd indexes and five in the effect's colour for even ones.
  draw: (pen, colour) => [
    flash(pen.halo(0, 0, 120, '#ffe9a0', 1), 0.3, 1.2, 0, 0.9), flash(ring(pen, 74, colour), 0.2, 1.6, 0.05, 0.6),
    flash(pen.flat(star(0, 0, 92, 0.42, 10), '#fff3c4'), 0.2, 1.1, 0, 0.45),
    ...spray(16, (i) => (i % 3 ? slip(pen, i % 2 ? RED : colour, 1.3) : pen.spark(0, 0, 15, '#fff6d8')), 128, 0.05, 1, 50),
  ],
};

/** Crackers go off one after another. */
const crackers: Effect = {
  frames: 54, colour: '#ff9a3c', size: [320, 240],
  // Each entry is x, y and the moment of the bang. The latest begins at 0.46 and its spray is
  // given 0.96 as its end, so a later bang would need a shorter spray to stay within 1.
  draw: (pen) => [[-66, 24, 0], [-8, -18, 0.12], [52, 20, 0.24], [-34, -30, 0.36], [26, 30, 0.46]].flatMap(([x = 0, y = 0, begin = 0]) => {
    const parts = [
      flash(pen.halo(0, 0, 54, '#ffb84a', 1), 0.3, 1.2, begin, begin + 0.3),
      flash(pen.flat(star(0, 0, 40, 0.45, 9), '#ffd65a') + pen.flat(star(0, 0, 22, 0.5, 8), '#ffffff'), 0.3, 1.1, begin, begin + 0.2),
      ...spray(8, (i) => (i % 2 ? slip(pen, RED) : pen.spark(0, 0, 9, '#ffe9a0')), 62, begin, begin + 0.5, 36),
    ];
    // Moves a bang from 0, 0 to its place by adding x and y to each key. A key without x or y
    // counts as 0 and so gets the bang's centre written into it; the ways are copied, not changed
    // in place.
    return parts.map(({ way, ...piece }): Piece => ({
      ...piece, way: way.map(([at, state, how]) => [at, { ...state, x: (state.x ?? 0) + x, y: (state.y ?? 0) + y }, how] as const),
    }));
  }),
};

/** Red paper tears, and its halves fall away from what it has covered. */
const uncover: Effect = {
  frames: 44, colour: RED, size: [260, 300],
  draw: (pen, colour) => {
    // The sign of side mirrors the outline, the drift and the turn. For side = -1 the half first
    // slips to x = -18 at -6 degrees, then falls to x = -90, y = 150 while it fades.
    const paper = (side: 1 | -1): Piece => ({
      art: pen.solid(`M0 -100L${side * 12} -60L${side * -8} -20L${side * 10} 24L${side * -6} 64L0 100H${side * 100}V-100Z`, colour, { line: 2, edge: 4, inside: pen.stroke(box(-90, -90, 180, 180, 6), GOLD, 3, 0.8) }),
      way: [[0, { alpha: 1, x: 0, y: 0, turn: 0 }, EASE_OUT], [0.3, { x: side * 18, turn: side * 6, alpha: 1 }, EASE_IN], [0.95, { alpha: 0, x: side * 90, y: 150, turn: side * 46 }]],
    });
    return [
      paper(-1), paper(1), flash(pen.flat(oval(0, 0, 16, 120), pen.bloom(0.5, 0.5, 0.5, '#ffffff/1', '#fff0b0/0.7', '#ffe27a/0')), 0.4, 1.2, 0, 0.5),
      ...spray(12, (i) => pen.spark(0, 0, 12 + (i % 3) * 3, i % 2 ? GOLD : lit(GOLD, 0.7)), 120, 0.1, 0.9, 30),
    ];
  },
};

const effects: Readonly<Record<string, Effect>> = { newyear_opening: opening, newyear_crackers: crackers, newyear_uncover: uncover };

/** What bursts, bangs and tears at the new year. */
export default effects;
