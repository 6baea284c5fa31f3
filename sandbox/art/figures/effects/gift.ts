/*
 * Builds the effects around gifts and exports them by name. The presents and the sweep take their
 * height from one shared banner position, measured from the middle of the screen; the others draw
 * around an origin of their own. Two small factories turn a colour and a measure into an effect,
 * so variants differ just in the arguments given in the table. That table calls them once, when
 * the module loads.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { GOLD } from '../../colours';
import { formOf } from '../../items/forms';
import { box, type Pen, range } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray, stream } from '../ways';

/** The banner of the gifts stands so far from the middle of the screen. */
const BANNER = { x: 214, y: -466 } as const;

/**
 * Shifting by -50 brings the point (50, 50) of the form to the origin, about which the present
 * then rocks and scales.
 */
const present = (pen: Pen, tone: string) =>
  pen.at(-50, -50, formOf('gift')(pen, { tone, accent: GOLD, metal: GOLD, rank: 3 }));

/** Two presents that rock on the banner, with sparks above them. */
const presents: Effect = {
  frames: 180, colour: GOLD, size: [640, 1100],
  // The two presents get turns of opposite sign, so they rock against each other, and both rise by
  // 6 at half time. The first stands at x 214 - 44 = 170 and goes from y -446 to -452 and back.
  // The sparks start 0.2 apart; the last begins at 0.6 and ends at 0.9.
  draw: (pen) => [
    { art: pen.halo(0, 0, 120, '#ffe27a', 0.8), way: [[0, { ...BANNER, alpha: 0.5 }, SMOOTH], [0.5, { alpha: 0.9 }, SMOOTH], [1, { alpha: 0.5 }]] },
    ...([[-44, 20, 0.9, '#4a86c8', 5], [30, 0, 1.15, '#d8483c', -4]] as const).map(([x, y, size, tone, turn]): Piece => ({
      art: present(pen, tone),
      way: [[0, { x: BANNER.x + x, y: BANNER.y + y, size, turn }, SMOOTH], [0.5, { turn: -turn, y: BANNER.y + y - 6 }, SMOOTH], [1, { turn, y: BANNER.y + y }]],
    })),
    ...range(4).map((i): Piece => ({
      art: pen.spark(0, 0, 13, '#fff6d0'),
      way: [[i * 0.2, { alpha: 0, x: BANNER.x - 80 + i * 52, y: BANNER.y - 20 }, LINE], [i * 0.2 + 0.1, { alpha: 1 }, LINE], [i * 0.2 + 0.3, { alpha: 0, y: BANNER.y - 60 }]],
    })),
  ],
};

/** A light that runs over the banner once. */
const sweep: Effect = {
  frames: 48, colour: GOLD, size: [640, 1100],
  // The halo is squeezed to half its width and stretched in height, which makes an upright streak.
  // It is brightest at 0.3 and fades over the longer rest of its way. Across it runs from -290 to
  // 290 around the middle, so just the height follows the banner.
  draw: (pen) => [{
    art: pen.at(0, 0, pen.halo(0, 0, 70, '#ffffff', 0.9), 0, [0.5, 1.3]), glow: true,
    way: [[0, { alpha: 0, x: -290, y: BANNER.y }, EASE_OUT], [0.3, { alpha: 0.8, x: -60 }, LINE], [1, { alpha: 0, x: 290 }]],
  }],
};

/**
 * A single burst: ring, halo and twelve equal sparks share the same 40 frames.
 */
const opening: Effect = {
  frames: 40, colour: '#ffe27a', size: [340, 320],
  draw: (pen, colour) => [
    flash(ring(pen, 96, colour), 0.5, 1.4, 0, 0.8), flash(pen.halo(0, 0, 130, colour, 0.8), 0.4, 1.1, 0, 0.7),
    ...spray(12, () => pen.spark(0, 0, 13, '#fff3d0'), 140, 0.05, 1),
  ],
};

/**
 * The start height is given by the caller, 420 or 300, while the end stays at -420; y grows
 * downwards, so this is a climb. Every third piece is a soft halo in the given colour, the others
 * are pale sparks of 9 to 18.
 */
const rising = (colour: string, from: number): Effect => ({
  frames: 240, colour, size: [700, 1300],
  draw: (pen) => stream(18, (i) => (i % 3 ? pen.spark(0, 0, 9 + (i % 4) * 3, '#fff6d8') : pen.halo(0, 0, 20 + i, colour, 0.5)), from, -420, 640, 0.75),
});

/** A ring of light that breathes. */
const halo = (colour: string, r: number): Effect => ({
  frames: 120, colour, size: [r * 3, r * 3],
  // Everything scales with r. The glow swells to 1.3 * 1.06 = 1.378 r, which stays within the half
  // frame of 1.5 r; for r = 66 that is about 91 of 99.
  draw: (pen) => [
    { art: pen.halo(0, 0, r * 1.3, colour, 0.7), way: [[0, { alpha: 0.5, size: 0.95 }, SMOOTH], [0.5, { alpha: 1, size: 1.06 }, SMOOTH], [1, { alpha: 0.5, size: 0.95 }]] },
    { art: ring(pen, r, colour), glow: true, way: [[0, { alpha: 0.8, turn: 0 }, SMOOTH], [0.5, { alpha: 0.35 }, SMOOTH], [1, { alpha: 0.8 }]] },
  ],
});

/** A light that runs over a pack once, seen from the foot of what it holds. */
const glint: Effect = {
  frames: 40, colour: GOLD, size: [1100, 360],
  // The origin is not the middle of the pack, so the light runs from x -80 to 500 and the frame is
  // wide enough for the right side. The last spark begins at 0.56 and ends at 0.92.
  draw: (pen) => [
    { art: pen.at(0, 0, pen.halo(0, 0, 70, '#ffffff', 0.8), 0, [0.6, 1.2]), glow: true, way: [[0, { alpha: 0, x: -80, y: -86 }, EASE_OUT], [0.35, { alpha: 0.9, x: 160 }, LINE], [1, { alpha: 0, x: 500 }]] },
    ...range(5).map((i): Piece => ({
      art: pen.spark(0, 0, 15, '#fff3d0'),
      way: [[i * 0.14, { alpha: 0, x: -70 + i * 110, y: i % 2 ? -130 : -44 }, LINE], [i * 0.14 + 0.12, { alpha: 1 }, LINE], [i * 0.14 + 0.36, { alpha: 0, size: 0.3 }]],
    })),
  ],
};

/** A frame of light around a card that was turned over: a star runs along it. */
const frame: Effect = {
  frames: 72, colour: '#ffd65a', size: [200, 200],
  draw: (pen, colour) => {
    // The first corner is repeated at the end to close the path. With five points, i / 4 gives the
    // times 0, 0.25, 0.5, 0.75 and 1; another number of points needs another divisor.
    const edge = box(-58, -58, 116, 116, 14), corners = [[-56, -56], [56, -56], [56, 56], [-56, 56], [-56, -56]] as const;
    // The edge is stroked twice, wide and faint, then thin and pale, for a bright line with soft
    // sides.
    return [
      { art: pen.stroke(edge, colour, 9, 0.45) + pen.stroke(edge, '#fff3c0', 3.5), glow: true, way: [[0, { alpha: 0.75 }, SMOOTH], [0.5, { alpha: 1 }, SMOOTH], [1, { alpha: 0.75 }]] },
      { art: pen.spark(0, 0, 20, '#ffffff'), glow: true, way: corners.map(([x, y], i) => [i / 4, { x, y, turn: i * 45 }, LINE] as const) },
    ];
  },
};

const effects: Readonly<Record<string, Effect>> = {
  fanpai: frame,
  kf_zx: glint, xszl_liwu: presents, xszl_biaoti: sweep, xszl_jiesuo2: opening, fengshenjianglin: rising('#ffd98a', 420), fengshenjianglin2: rising('#8ad8ff', 300),
  fengshenjianglin_daoju: halo('#ffd65a', 66), yuansudingzhitx: halo('#ffd65a', 48),
};

/** What moves around gifts that are there for a while. */
export default effects;
