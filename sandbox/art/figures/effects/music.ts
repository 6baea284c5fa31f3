/*
 * Makes three short effects for the music game: a burst with notes, a golden flash and sparks that
 * circle the score. The first two combine flashes with a spray, the third computes its path point
 * by point. All are drawn around the origin and exported by name.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { GOLD, lit } from '../../colours';
import { oval, type Pen, range, star } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray } from '../ways';

const TONES = ['#ff6a8a', '#ffc93c', '#6ad0ff', '#a88aff'] as const;
/**
 * Head and stem are two flat shapes in one string, so a note flies as one piece.
 */
const quaver = (pen: Pen, colour: string) => pen.flat(oval(-5, 13, 7, 5), colour) + pen.flat('M0 13V-17H4Q5 -9 12 -5Q16 0 12 7Q12 0 4 -4V13Z', colour);

/** A bubble bursts. */
const blast: Effect = {
  frames: 26, colour: '#ff8a3a', size: [260, 260],
  draw: (pen) => [
    flash(pen.halo(0, 0, 90, '#ff8a3a', 1), 0.4, 1.3, 0, 0.8), flash(ring(pen, 54, '#ffd23c'), 0.3, 1.7, 0.04, 0.7),
    flash(pen.flat(star(0, 0, 70, 0.5, 11, 8), '#ff7a2c') + pen.flat(star(0, 0, 52, 0.52, 11), '#ffd84a') + pen.flat(star(0, 0, 28, 0.6, 9), '#ffffff'), 0.2, 1.1, 0, 0.55),
    ...spray(10, (i) => (i % 2 ? quaver(pen, TONES[i % 4]!) : pen.flat(oval(0, 0, 5), '#ffe27a')), 106, 0.06, 1, 20),
  ],
};

/** The score doubles where the finger is. */
const double: Effect = {
  frames: 18, colour: GOLD, size: [260, 260],
  // The helpers build the pieces, so glow is added afterwards, on a copy of each.
  draw: (pen) => [
    flash(pen.halo(0, 0, 90, GOLD, 0.9), 0.5, 1.3, 0, 1), flash(ring(pen, 60, GOLD), 0.4, 1.6, 0, 0.9),
    ...spray(8, () => pen.spark(0, 0, 15, '#fff2b0'), 100, 0, 1),
  ].map((piece) => ({ ...piece, glow: true })),
};

/** Light runs around the score while it is counted anew. */
const counting: Effect = {
  frames: 36, colour: GOLD, size: [360, 140],
  draw: (pen) => [
    { art: pen.at(0, 0, pen.halo(0, 0, 110, GOLD, 0.9), 0, [1.3, 0.5]), glow: true, way: [[0, { alpha: 0.5 }, SMOOTH], [0.5, { alpha: 1 }, SMOOTH], [1, { alpha: 0.5 }]] },
    ...range(10).map((i): Piece => {
      // Here k is a share of a full turn, and the path is an ellipse of 118 by 40, flat like the
      // score.
      const at = (k: number) => { const a = (i / 10 + k) * 2 * Math.PI; return { x: Math.cos(a) * 118, y: Math.sin(a) * 40 }; };
      // Six keys follow the curve, as straight steps between fewer keys would cut it. Each spark
      // covers 5 / 50, a tenth of the turn, which is the gap to the next: spark 0 goes from (118,
      // 0) to about (95.5, 23.5).
      return { art: pen.spark(0, 0, i % 2 ? 15 : 9, lit(GOLD, 0.6)), glow: true, way: range(6).map((k) => [k / 5, { alpha: 1, ...at(k / 50) }, k ? LINE : EASE_OUT] as const) };
    }),
  ],
};

const effects: Readonly<Record<string, Effect>> = { zhijianlvdongbaozha: blast, zhijianlvdongfanbei: double, zhijianlvdongjifen: counting };

/** What flashes in the music game. */
export default effects;
