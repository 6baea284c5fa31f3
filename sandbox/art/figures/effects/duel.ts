import { SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { type Colour, lit } from '../../colours';
import { box, range } from '../../Pen';
import { type Effect, type Piece, ring, stream } from '../ways';

const breath = (art: string, faint: number, grows: number): Piece => ({
  art, glow: true, way: [[0, { alpha: faint, size: 1 }, SMOOTH], [0.5, { alpha: 1, size: grows }, SMOOTH], [1, { alpha: faint, size: 1 }]],
});

/** How far out, how wide and how bright. */
const RIMS = [[9, 16, 0.3], [4, 9, 0.6], [0, 5, 1]] as const;

/** Light runs around the card of an open chapter, and sparks rise from it. */
const around = (colour: Colour): Effect => ({
  frames: 120, colour, size: [560, 400],
  draw: (pen, tone) => [
    breath(RIMS.map(([out, width, see]) => {
      return pen.stroke(box(-175 - out, -111 - out, 350 + 2 * out, 222 + 2 * out, 20 + out), tone, width, see);
    }).join(''), 0.35, 1.012),
    ...stream(12, (i) => pen.spark(0, 0, 10 + (i % 3) * 5, lit(tone, 0.6)), 130, -180, 420),
  ],
});

/** Rings and sparks around the ball of the blessing. */
const blessing: Effect = {
  frames: 120, colour: '#ffd88a', size: [190, 190],
  draw: (pen, colour) => [
    breath(pen.halo(0, 0, 88, colour, 0.9), 0.35, 1.1),
    ...range(2).map((i): Piece => ({
      art: ring(pen, 56, colour), glow: true,
      way: [[0.5 * i, { alpha: 0.9, size: 0.95 }, SMOOTH], [0.5 * i + 0.45, { alpha: 0, size: 1.4 }]],
    })),
  ],
};

const effects: Readonly<Record<string, Effect>> = {
  zhangjie: around('#ffc84a'), nz_zhangjie: around('#ff9a4a'), ts_zhangjie: around('#7ce0a0'), ht_zhangjie: around('#ff7a6a'),
  nmw_zhangjie: around('#f0b45a'), fateduel_ball: blessing,
};

/** What plays in the duels of fate. */
export default effects;
