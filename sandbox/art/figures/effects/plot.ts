/*
 * Makes the lights of the story screens from a few builders, each of which takes a colour and
 * mostly some measures and returns a whole effect. The table at the end gives many names to the
 * same builder with other colours and sizes, so a change in a builder reaches all of its names.
 * Most of them pair a light that breathes with sparks that stream upwards. The ways written here
 * end as they began or end invisible, which hides the seam when they repeat.
 */
import { LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { type Colour, dim, GOLD, lit } from '../../colours';
import { chest } from '../../kitChest';
import { oval, type Pen, range } from '../../Pen';
import { type Effect, type Piece, ring, stream } from '../ways';

/** It breathes, and ends as it began. */
const breath = (art: string, faint: number, grows = 1.05): Piece => ({
  art, glow: true, way: [[0, { alpha: faint, size: 1 }, SMOOTH], [0.5, { alpha: 1, size: grows }, SMOOTH], [1, { alpha: faint, size: 1 }]],
});

/** Lights that rise over a whole screen. */
const air = (colour: Colour, count: number): Effect => ({
  frames: 300, colour, size: [720, 1500],
  draw: (pen, tone) => stream(count, (i) => pen.spark(0, 0, 8 + (i % 4) * 5, i % 2 ? lit(tone, 0.5) : tone), 720, -720, 680, 0.7),
});

/** What plays around an open chapter. */
const around = (colour: Colour, width: number, height: number): Effect => ({
  frames: 120, colour, size: [2 * width + 120, 2 * height + 120],
  // Width and height are half measures. The round halo has the radius width and is stretched into
  // an oval: for 150 and 190 it reaches 165 to each side and 190 up and down, inside a size of 420
  // by 500.
  draw: (pen, tone) => [
    breath(pen.at(0, 0, pen.halo(0, 0, width, tone, 0.75), 0, [1.1, height / width]), 0.35),
    ...stream(9, (i) => pen.spark(0, 0, 10 + (i % 3) * 4, lit(tone, 0.6)), height, -height, 1.8 * width),
  ],
});

/** Rings and light on the ground below a hero. */
const pedestal = (colour: Colour, alpha: number, y: number): Effect => ({
  frames: 120, colour, size: [420, 460],
  // The disc has two equal keys and so stands still; only the light on it breathes. That light is
  // a circle of 150 pressed to 0.36 of its height, 54, to lie flat like the disc.
  draw: (pen, tone) => [
    { art: pen.flat(oval(0, y, 142, 46), dim(tone, 0.6), 0.8) + pen.stroke(oval(0, y, 142, 46), GOLD, 5, 0.95) + pen.stroke(oval(0, y, 118, 36), lit(tone, 0.4), 2.4), way: [[0, { alpha: 1 }], [1, { alpha: 1 }]] },
    breath(pen.at(0, y, pen.halo(0, 0, 150, tone, alpha), 0, [1, 0.36]), 0.3),
  ],
});

/** A light that runs along a row. */
const sweep = (colour: Colour, width: number, height: number): Effect => ({
  frames: 90, colour, size: [width + 60, height + 60],
  draw: (pen, tone) => {
    // The streak is 36 wide and its foot lies 20 further left than its top. Its centre travels 30
    // short of each edge: a width of 290 gives a far of 115, so it runs from -115 to 115.
    const streak = pen.flat(`M-26 ${-height / 2}H10L-10 ${height / 2}H-46Z`, pen.blend(0, `${tone}/0`, '#ffffff/0.75', `${tone}/0`)), far = width / 2 - 30;
    // The crossing is over at 0.6 and the rest is dark, which makes a pause of 36 of the 90 frames
    // before the next pass.
    return [{ art: streak, glow: true, way: [[0, { alpha: 0, x: -far }, LINE], [0.12, { alpha: 1 }, LINE], [0.48, { alpha: 1 }, LINE], [0.6, { alpha: 0, x: far }], [1, { alpha: 0 }]] }];
  },
});

/** Behind an announcement. */
const rise = (colour: Colour): Effect => ({
  frames: 180, colour, size: [720, 900],
  draw: (pen, tone) => [
    breath(pen.at(0, 250, pen.halo(0, 0, 300, tone, 0.6), 0, [1, 0.3]), 0.3),
    ...stream(16, (i) => pen.spark(0, 0, 11 + (i % 4) * 5, i % 2 ? '#fff3c8' : lit(tone, 0.4)), 380, -380, 600, 0.7),
  ],
});

const box = (pen: Pen) => pen.at(-48, -48, chest(false).draw(pen));
const waiting: Effect = {
  frames: 72, colour: '#ffc04a', size: [240, 220],
  // The chest rests for the first half, shakes with shrinking swings of -7, 7 and -4 until 0.88,
  // then rests again in the pose it started from.
  draw: (pen, colour) => [
    breath(pen.halo(0, 0, 92, colour, 0.95), 0.45, 1.15),
    {
      art: pen.at(0, 0, box(pen), 0, 1.5), way: [
        [0, { turn: 0, size: 1 }, SMOOTH], [0.5, { turn: 0, size: 1 }, SMOOTH], [0.58, { turn: -7, size: 1.06 }, SMOOTH], [0.68, { turn: 7 }, SMOOTH],
        [0.78, { turn: -4 }, SMOOTH], [0.88, { turn: 0, size: 1 }], [1, { turn: 0, size: 1 }],
      ],
    },
    ...stream(6, () => pen.spark(0, 0, 12, '#fff3c0'), 60, -90, 150),
  ],
};

const glint: Effect = {
  frames: 80, colour: '#ffe27a', size: [120, 120],
  // Three sparks of 17, 13 and 9 light up 0.2 apart on a line from the upper right to the lower
  // left. The last one goes out at 0.8, and the ring is invisible at both ends because its faint
  // value is 0.
  draw: (pen, colour) => [breath(ring(pen, 40, colour), 0, 1.12), ...range(3).map((i): Piece => ({
    art: pen.spark(0, 0, 17 - 4 * i, '#ffffff'), glow: true,
    way: [[0.2 * i, { alpha: 0, x: 26 - 24 * i, y: -22 + 20 * i, size: 0.3 }, SMOOTH], [0.2 * i + 0.2, { alpha: 1, size: 1, turn: 40 }, SMOOTH], [0.2 * i + 0.4, { alpha: 0, size: 0.3, turn: 80 }]],
  }))],
};

const effects: Readonly<Record<string, Effect>> = {
  beijing1: air('#9fd8ff', 26), beijing2: air('#ffe6a8', 14),
  zhangjie1: around('#6fb8ff', 150, 190), zhangjie2: sweep('#cfe8ff', 290, 350),
  nz_sklh: pedestal('#ff9a4a', 0.9, -156), nz_lhhb: pedestal('#7a7f9c', 0.3, -62), nz_sklh_lizi: around('#ffb06a', 110, 150),
  guanqia: sweep('#ffe9a8', 268, 54), nz_guanqia: sweep('#ffd08a', 268, 54), ts_guanqia: sweep('#a8f0c0', 286, 62), ht_guanqia: sweep('#ffb0a0', 286, 62),
  niumowangzhuti_xuanxiang: sweep('#ffd890', 286, 62),
  tanchuang: rise('#7cc8ff'), nz_tanchuang: rise('#ff9a5a'), ts_tanchuang: rise('#7ce0a0'), ht_tanchuang: rise('#ff7a6a'), nmw_tanchuang: rise('#f0b45a'),
  baoxiang_cheng: waiting, duanxing: glint,
};

/** What plays in the stories. */
export default effects;
