/*
 * Draws moving backdrops over a stage of 360 by 840 whose middle is the origin. Each drawing
 * returns a list of pieces, a picture with a way of keys timed from 0 to 1, and later pieces lie
 * over earlier ones. The helpers make the pieces that recur: veils of colour, sweeping rows of
 * waves and small things that rise. Veils are 20 wide and shown 19 times as wide, 380 in all,
 * which covers the width of the stage.
 */
import { EASE_IN, EASE_OUT, LINE, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { type Effect, flash, type Piece } from '../figures/ways';
import { box, oval, type Pen, range } from '../Pen';
import { light } from './light';
import { water } from './water';

/** Half of the stage: the client shows them twice as large. */
const [WIDTH, HEIGHT] = [360, 840];
/** Where the ground of a battlefield begins. */
const HORIZON = -34;

/** A colour from side to side. It is drawn narrow and shown wide. */
const veil = (pen: Pen, top: number, bottom: number, begin: number, end: number, ...stops: string[]): Piece => ({
  art: pen.flat(box(-10, top, 20, bottom - top), pen.blend(90, ...stops)),
  way: [[begin, { alpha: 0, wide: 19 }, EASE_OUT], [begin + 0.16, { alpha: 1, wide: 19 }, LINE], [end - 0.2, { alpha: 1, wide: 19 }, EASE_IN], [end, { alpha: 0, wide: 19 }]],
});

/** A row of waves from side to side, 560 wide. */
function waves(pen: Pen, high: number, colours: readonly [string, string, string]) {
  // The four curves of a wave move 44 + 18 - 22 + 40 = 80 across, so seven make 560. Their heights
  // add up to nothing (-1 + 0.42 + 0.14 + 0.44), so each wave ends level where the next begins.
  // Change one of these numbers and the row tilts or no longer ends at 280.
  const crest = `M-280 0${range(7).map(() => `q8 ${-high} 44 ${-high}q22 2 18 ${high * 0.42}q-18 ${-high * 0.2} -22 ${high * 0.14}q4 ${high * 0.4} 40 ${high * 0.44}`).join('')}`;
  return pen.flat(`${crest}V${high + 70}H-280Z`, pen.blend(90, ...colours)) + pen.stroke(crest, '#ffffff', 4.4, 0.95);
}

/**
 * The row has gone 0.3 of its path at `begin` + 0.2 and 0.8 of it at `end` - 0.2: from -60 to 50
 * that is -27 and 28. `end` must be more than 0.4 after `begin`, or the keys fall out of order.
 */
const sweep = (art: string, from: number, to: number, low: number, top: number, begin: number, end: number): Piece => ({
  art,
  way: [
    [begin, { alpha: 0, x: from, y: low, high: 0.5 }, EASE_OUT], [begin + 0.2, { alpha: 1, x: from + (to - from) * 0.3, y: top, high: 1 }, SMOOTH],
    [end - 0.2, { alpha: 1, x: from + (to - from) * 0.8, y: top + 8, high: 1 }, EASE_IN], [end, { alpha: 0, x: to, y: low, high: 0.6 }],
  ],
});

/**
 * The same art is used for all pieces; only start, place, size and drift differ, and they follow
 * from the index, so each run gives the same picture.
 */
const rising = (count: number, art: string, high: number): Piece[] =>
  range(count).map((i) => {
    // Steps of 7 scatter the starts, as long as `count` is no multiple of 7: 14 would leave only
    // two different starts. With 16, piece 1 begins at 7 / 16 * 0.55 = 0.24 and stands at x 10.4.
    // Starts stay below 0.55, so the last key, 0.44 later, comes before 1.
    const begin = ((i * 7) % count) / count * 0.55, x = (((i * 53) % 100) / 100 - 0.5) * WIDTH * 0.96;
    return { art, way: [[begin, { alpha: 0, x, y: high, size: 0.5 + (i % 3) * 0.3 }, LINE], [begin + 0.1, { alpha: 0.95 }, LINE], [begin + 0.32, { alpha: 0.9 }, LINE], [begin + 0.44, { alpha: 0, x: x + (i % 2 ? 16 : -16), y: high - 300 }]] };
  });

/** What covers the field: it stands behind all who fight. */
export const screens: Readonly<Record<string, Effect>> = {
  flood_screen: {
    frames: 80, size: [WIDTH, HEIGHT], colour: '#3f9ef0',
    // From back to front: sky, one great wave, a row of waves, the body of water, then three
    // nearer rows and drops. The rows start one after another and move in opposite directions by
    // turns. They shift by 60 at most, so 560 of width still reaches past both sides. The nearer
    // rows fade to nothing below and so melt into the water.
    draw: (pen) => [
      veil(pen, -HEIGHT / 2, HORIZON + 10, 0, 1, '#16386e/0.9', '#3a78b8/0.7', '#a8dcf4/0.5'),
      { art: pen.at(0, 0, water.mass(pen), 0, 3.1), way: [[0, { alpha: 0, x: -260, y: 60, size: 0.6 }, EASE_OUT], [0.3, { alpha: 1, x: -110, y: HORIZON + 44, size: 1.1 }, SMOOTH], [0.75, { alpha: 1, x: 70, y: HORIZON + 40, size: 1.2 }, EASE_IN], [1, { alpha: 0, x: 240, y: 90, size: 0.9 }]] },
      sweep(waves(pen, 62, ['#a8e4ff', '#2f7fd0', '#1c56a8']), -60, 50, 90, HORIZON + 40, 0.02, 1),
      veil(pen, HORIZON + 74, HEIGHT / 2, 0.08, 1, '#2a72c8/0.92', '#2060b0/0.85', '#123a80/0.9'),
      sweep(waves(pen, 44, ['#c8f2ff', '#3f9ef0/0.9', '#2a72c8/0']), 60, -50, 170, 100, 0.1, 1), sweep(waves(pen, 48, ['#dcf8ff', '#4aa8f4/0.9', '#2a72c8/0']), -60, 60, 280, 200, 0.16, 1),
      sweep(waves(pen, 54, ['#e8fbff', '#5ab4f8/0.9', '#2a72c8/0']), 50, -60, 400, 306, 0.2, 1), ...rising(16, water.bit(pen), 240),
    ],
  },
  sunrise_screen: {
    frames: 70, size: [WIDTH, HEIGHT], colour: '#ffc21f',
    draw(pen) {
      const rays = range(14).map((i) => pen.at(0, 0, pen.flat('M0 0L-17 -250H17Z', pen.blend(-90, '#fff6b8/0.85', '#ffd23c/0')), (i * 360) / 14)).join('');
      const sun = pen.halo(0, 0, 130, '#ffd23c', 0.95) + pen.flat(oval(0, 0, 62), '#f09a1c') + pen.flat(oval(0, 0, 57), pen.bloom(0.5, 0.4, 0.6, '#ffffff', '#fff2a8', '#ffc83a'));
      // The turn grows with the keys, 0.4 of it at 0.36 and 0.8 at 0.8. The rays are shown twice,
      // turning 50 one way and 36 the other, while the sun passes 0 and stays upright.
      const up = (art: string, turn: number): Piece => ({ art, way: [[0, { alpha: 0, y: HORIZON + 60, size: 0.6, turn: 0 }, EASE_OUT], [0.36, { alpha: 1, y: HORIZON - 116, size: 1, turn: turn * 0.4 }, LINE], [0.8, { alpha: 1, y: HORIZON - 136, size: 1.08, turn: turn * 0.8 }, EASE_IN], [1, { alpha: 0, y: HORIZON - 140, size: 1.5, turn }]] });
      // The veil of the ground comes after the sun, so the sun rises from behind it: it starts at
      // y 26, below the horizon at -34, and is at -150 by 0.36. The beams on the ground spread as
      // they fade, the outer ones from 44 to 57.2 degrees.
      return [
        veil(pen, -HEIGHT / 2, HORIZON + 6, 0, 1, '#e8743c/0.85', '#ffb44a/0.92', '#fff0a8'), up(rays, 50), up(rays, -36), up(sun, 0),
        veil(pen, HORIZON + 4, HEIGHT / 2, 0.1, 1, '#fff2a8/0.95', '#ffd25a/0.6', '#ffb03a/0.35'),
        ...[-44, -18, 18, 44].map((turn, i): Piece => ({ art: pen.flat('M-9 0L-50 430H50L9 0Z', pen.blend(90, '#ffffff/0.75', '#fff2a8/0')), way: [[0.2, { alpha: 0, y: HORIZON, turn }], [0.4, { alpha: 0.9 }, SMOOTH], [0.75, { alpha: 0.9, turn: turn + (i % 2 ? 8 : -8) }], [1, { alpha: 0, turn: turn * 1.3 }]] })),
        ...rising(18, light.bit(pen), 200),
      ];
    },
  },
  deep_screen: {
    frames: 80, size: [WIDTH, HEIGHT], colour: '#1c56a8',
    draw(pen) {
      const arm = 'M8 0Q34 -4 44 -34Q48 -84 0 -112Q-50 -134 -100 -104';
      // Six arms, 60 degrees apart, each a broad blue stroke with a pale one upon it, thick and
      // thin by turns. An arm ends about 144 from the middle, just within the disc of 150.
      const whirl = pen.flat(oval(0, 0, 150), pen.bloom(0.5, 0.5, 0.5, '#020a20', '#0a2a5c/0.95', '#2a72c8/0')) +
        range(6).map((i) => pen.at(0, 0, pen.stroke(arm, '#2f7fd0', 12, 0.7) + pen.stroke(arm, '#c8f2ff', i % 2 ? 2.4 : 5), i * 60)).join('');
      // The eye is at the left and the tail at the right, and its way leads from x 230 to -190, so
      // it swims head first. Turn the way round and the drawing must be mirrored too.
      const whale = pen.flat('M-150 8Q-130 -56 -30 -60Q70 -58 118 -8Q140 -14 156 -50Q176 -40 168 -10Q188 4 186 30Q150 30 126 12Q70 50 -30 50Q-130 46 -150 8Z', '#061a40', 0.9) + pen.stroke('M-146 16Q-90 30 -40 14', '#3f7fd0', 3) + pen.flat(oval(-96, -10, 5), '#ffe27a');
      // `high` stands in each key with the same value, so the art stays lying flat while its size
      // changes.
      const flat = (art: string, y: number, turn: number): Piece => ({ art, way: [[0, { alpha: 0, y, size: 0.4, high: 0.36, turn: 0 }, EASE_OUT], [0.3, { alpha: 1, size: 1.15, high: 0.36, turn }, LINE], [0.82, { alpha: 1, size: 1.25, high: 0.36, turn }, EASE_IN], [1, { alpha: 0, size: 0.8, high: 0.36, turn }]] });
      return [
        veil(pen, -HEIGHT / 2, HEIGHT / 2, 0, 1, '#2f7fd0/0.92', '#174a94/0.94', '#0a2458/0.94', '#04102c/0.96'),
        ...[-120, -40, 50, 130].map((x, i): Piece => ({ art: pen.flat('M-14 0H14L58 480H-10Z', pen.blend(90, '#c8f2ff/0.5', '#c8f2ff/0')), way: [[0.05, { alpha: 0, x, y: -HEIGHT / 2 }], [0.25, { alpha: 1 }, SMOOTH], [0.8, { alpha: 0.8, x: x + (i % 2 ? 20 : -20) }], [1, { alpha: 0 }]] })),
        { art: whale, way: [[0.05, { alpha: 0, x: 230, y: -120 }, SMOOTH], [0.25, { alpha: 1, x: 130, y: -140 }, LINE], [0.8, { alpha: 1, x: -90, y: -170 }, EASE_IN], [1, { alpha: 0, x: -190, y: -150 }]] },
        flat(whirl, 84, 0), flash(pen.halo(0, 84, 150, '#7fd0ff', 0.5), 0.6, 1.3, 0.1, 0.95), ...rising(22, pen.stroke(oval(0, 0, 8), '#dff6ff', 2) + pen.shine(-3, -3, 2.4, 1.6), 330),
      ];
    },
  },
};
