/*
 * Draws the effects of a picture puzzle: a cover that breaks, a reward that waits, light along a
 * full line and a chest that shakes. All are centred on the origin, with the half sizes of a cell
 * and of the picture as shared measures. The line effect holds the beams of all three directions
 * at once and tags each with a number in `only`, so that they can be told apart.
 */
import { EASE_IN, EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { GOLD, lit } from '../../colours';
import { formOf } from '../../items/forms';
import { box, type Pen, range } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray } from '../ways';

const LIGHT = '#fff0b8';
/** Half of a cell, and half of the whole picture. */
const [HALF, REACH] = [51, 259];

/** The cover of a cell bursts into four pieces. */
const unlocking: Effect = {
  frames: 36, colour: GOLD, size: [220, 220],
  // The pieces are 48 wide and start 26 from the middle, so together they fill the cell up to 50
  // with a gap of 4. The extra 26 in the last y lets them all drop: the upper ones end at -44, the
  // lower ones at 96.
  draw: (pen) => [
    ...[[-1, -1], [1, -1], [-1, 1], [1, 1]].map(([x = 0, y = 0]): Piece => ({
      art: pen.solid(box(-24, -24, 48, 48, 8), '#3a4182', { line: 3, edge: 3 }),
      way: [[0, { alpha: 0, x: x * 26, y: y * 26 }, LINE], [0.16, { alpha: 1 }, EASE_OUT], [0.8, { alpha: 0, x: x * 78, y: y * 70 + 26, turn: x * 120, size: 0.5 }]],
    })),
    { ...flash(pen.halo(0, 0, HALF, LIGHT, 1), 0.6, 1.7, 0, 0.8, 0.16), glow: true },
    { ...flash(pen.stroke(box(-HALF, -HALF, 102, 102, 12), LIGHT, 6), 0.8, 1.3, 0.08, 0.9), glow: true },
    ...spray(9, () => pen.spark(0, 0, 14, '#fff6d8'), 92, 0.12, 1),
  ],
};

/** A reward that can be taken. */
const ready: Effect = {
  frames: 90, colour: GOLD, size: [130, 130],
  // The second spark starts at 0.4, shortly before the first has gone at 0.45, so the glitter
  // passes from the upper left corner to the lower right.
  draw: (pen) => [
    { art: pen.stroke(box(-44, -44, 88, 88, 12), GOLD, 8, 0.45) + pen.stroke(box(-44, -44, 88, 88, 12), LIGHT, 3), glow: true, way: [[0, { alpha: 0.35 }, SMOOTH], [0.5, { alpha: 1 }, SMOOTH], [1, { alpha: 0.35 }]] },
    ...range(2).map((i): Piece => ({
      art: pen.spark(0, 0, 14), glow: true,
      way: [[i * 0.4, { alpha: 0, x: i ? 38 : -38, y: i ? 38 : -38, size: 0.3 }, SMOOTH], [i * 0.4 + 0.2, { alpha: 1, size: 1.1 }, SMOOTH], [i * 0.4 + 0.45, { alpha: 0, size: 0.3 }]],
    })),
  ],
};

/** Light that runs along a line of cells, `high` being half of its breadth. */
const beam = (pen: Pen, only: number, turn: number, reach: number): Piece[] => {
  // The end point of the light in the given direction: a turn of 0 gives 259, 0 and a turn of 90
  // gives 0, 259. The halo runs from the opposite point to this one.
  const [x, y] = [Math.cos((turn * Math.PI) / 180) * reach, Math.sin((turn * Math.PI) / 180) * reach];
  // The band is always drawn lying flat and gets its direction from the turn in its keys. It is 94
  // high, 4 less than the cell on either side.
  const band = pen.flat(box(-reach, -HALF + 4, reach * 2, 94, 14), pen.blend(90, `${GOLD}/0.1`, `${LIGHT}/0.75`, `${GOLD}/0.1`));
  return [
    { only, glow: true, art: band, way: [[0, { alpha: 0, turn, high: 0.2 }, EASE_OUT], [0.3, { alpha: 1, high: 1 }, EASE_IN], [1, { alpha: 0, high: 0.5 }]] },
    { only, glow: true, art: pen.halo(0, 0, 70, '#ffffff', 0.95), way: [[0, { alpha: 0, x: -x, y: -y }, LINE], [0.1, { alpha: 1 }, LINE], [0.7, { alpha: 1, x, y }, LINE], [0.9, { alpha: 0 }]] },
  ];
};

/** Over a row (1), a column (2) or a diagonal (3). */
const sweeping: Effect = {
  frames: 48, colour: GOLD, size: [560, 560],
  // A diagonal is longer than a side by the square root of 2; less 30, its reach is about 336.
  draw: (pen) => [...beam(pen, 1, 0, REACH), ...beam(pen, 2, 90, REACH), ...beam(pen, 3, 45, REACH * Math.SQRT2 - 30)],
};

/** A chest that wants to be opened. */
const chest: Effect = {
  frames: 120, colour: GOLD, size: [200, 200],
  // The chest leans slowly to -7 during the first half, then swings every 0.06 until it is upright
  // at 0.74 and stays so. Its size of 0.96 brings the point 50, 50 of the form to 48, which the
  // shift of -48 puts on the origin.
  draw: (pen) => [
    { art: pen.halo(0, 0, 62, '#ffd65a', 0.9), glow: true, way: [[0, { alpha: 0.5, size: 1 }, SMOOTH], [0.5, { alpha: 1, size: 1.25 }, SMOOTH], [1, { alpha: 0.5, size: 1 }]] },
    { art: ring(pen, 58, lit(GOLD, 0.4)), glow: true, way: [[0, { alpha: 0, size: 0.7 }, EASE_OUT], [0.2, { alpha: 0.8 }, EASE_OUT], [0.6, { alpha: 0, size: 1.4 }]] },
    {
      art: pen.at(-48, -48, formOf('chest')(pen, { tone: '#a8643a', accent: GOLD, metal: GOLD, rank: 5 }), 0, 0.96),
      way: [[0, { turn: 0 }, SMOOTH], ...[-7, 7, -5, 5, 0].map((turn, i) => [0.5 + i * 0.06, { turn }, SMOOTH] as const), [1, { turn: 0 }]],
    },
  ],
};

const effects: Readonly<Record<string, Effect>> = {
  chunjiepintu_jiesuo: unlocking, chunjiepintu_lingqu: ready, chunjiepintu_shuaxin: sweeping, chunjiepintu_baoxiang: chest,
};

/** What moves on the puzzle of an event. */
export default effects;
