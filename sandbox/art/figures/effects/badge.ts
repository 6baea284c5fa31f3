/*
 * Builds the light around badges and tabs, the drifting backdrops of dust and pages, and the
 * outburst when a badge rises. The lookup at the end splits a name into kind, tone and layer; the
 * kind sets the radius, the tone the colour, and the layer chooses between sparks and rings. Names
 * that do not split this way, or whose tone is unknown, go to a table of ready effects.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { type Colour, lit } from '../../colours';
import { box, oval, type Pen, range, star } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray, stream } from '../ways';

/** By the rarities of badges, and by the names of their tabs. */
const TONES: Readonly<Record<string, Colour>> = { 4: '#b06be0', 6: '#f0a030', 8: '#ff6a4a', lan: '#a878ff', jin: '#ffc04a', hong: '#ff7a5a' };

/** Rings that rise around a badge, one behind the other. */
const rings = (colour: Colour, r: number): Effect => ({
  frames: 150, colour, size: [2 * r + 40, 2 * r + 40],
  // The canvas reaches r + 20 from the middle, which leaves room for the halo at its largest: with
  // r = 130 it swells to 136.5 inside 150. The second ring runs 0.4 behind the first and fades out
  // at 0.95, so a greater delay would carry its last key past 1.
  draw: (pen) => [
    { art: pen.halo(0, 0, r, colour, 0.75), glow: true, way: [[0, { alpha: 0.6, size: 0.9 }, SMOOTH], [0.5, { alpha: 1, size: 1.05 }, SMOOTH], [1, { alpha: 0.6, size: 0.9 }]] },
    ...range(2).map((i): Piece => ({
      art: ring(pen, r * 0.86, lit(colour, 0.2), 0.3),
      way: [[0, { alpha: 0, y: r * 0.7, size: 0.8 }, LINE], [0.1 + i * 0.4, { alpha: 0, y: r * 0.7, size: 0.8 }, SMOOTH], [0.3 + i * 0.4, { alpha: 0.9, y: r * 0.35, size: 1 }, SMOOTH], [0.55 + i * 0.4, { alpha: 0, y: -r * 0.2, size: 0.86 }]],
    })),
  ],
});

/** Sparks that rise in front of it. */
const sparks = (colour: Colour, r: number): Effect => ({
  frames: 180, colour, size: [2 * r, 2 * r],
  draw: (pen) => stream(7, (i) => pen.spark(0, 0, 7 + (i % 3) * 3, lit(colour, 0.6)), r * 0.8, -r * 0.8, r * 1.7),
});

const dust: Effect = {
  frames: 480, colour: '#ffe2a0', size: [700, 700],
  draw: (pen, colour) => stream(16, (i) => pen.halo(0, 0, 9 + (i % 3) * 4, colour, 0.8) + pen.ball(0, 0, 2, '#fffbe0', 0), 320, -320, 640, 0.6),
};

/** Leaves of old books that sail down. */
const leaves: Effect = {
  frames: 540, colour: '#f2dfb4', size: [680, 640],
  draw: (pen, colour) => range(6).map((i): Piece => {
    // Starts stay below 0.5, so the last key, 0.46 later, falls before 1. The fourth leaf has 1.11
    // less 1, thus 0.11, and is gone at 0.57.
    const x = -290 + i * 112, begin = (i * 0.37) % 0.5;
    return {
      art: pen.solid(box(-15, -19, 30, 38, 2), colour, { line: 1.6, edge: 1.4 }) + range(4).map((l) => pen.stroke(`M-9 ${-10 + l * 7}H9`, '#9a7a58', 1.6, 0.8)).join(''),
      way: [
        [begin, { alpha: 0, x, y: -300, turn: -20 }, SMOOTH], [begin + 0.08, { alpha: 0.85 }, SMOOTH], [begin + 0.2, { x: x + 50, y: -90, turn: 30 }, SMOOTH],
        [begin + 0.34, { x: x - 16, y: 90, turn: -28, alpha: 0.85 }, SMOOTH], [begin + 0.46, { alpha: 0, x: x + 24, y: 260, turn: 16 }],
      ],
    };
  }),
};

/** Light that breaks out of a badge. */
const rise = (colour: Colour, shape: (pen: Pen) => string, count: number): Effect => ({
  frames: 42, colour, size: [420, 420],
  // The shape is handed over as a function because it needs the pen, which is there only once the
  // effect is drawn. The two rings overlap in time, the second starting at 0.2 while the first
  // still spreads.
  draw: (pen) => [
    flash(pen.halo(0, 0, 170, colour, 0.6), 0.3, 1.3, 0, 1),
    flash(ring(pen, 110, colour), 0.2, 1.5, 0.05, 0.75), flash(ring(pen, 80, colour, 0.36), 0.4, 1.7, 0.2, 0.95),
    ...stream(8, () => pen.flat(oval(0, 0, 3.4, 36), lit(colour, 0.6), 0.85), 120, -150, 210, 0.4),
    ...spray(count, () => shape(pen), 170, 0.12, 1, 20),
    { art: pen.flat(star(0, 0, 120, 0.3, 8), lit(colour, 0.6), 0.6), way: [[0, { alpha: 0, size: 0.2, turn: 0 }, EASE_OUT], [0.25, { alpha: 1, size: 1 }, EASE_OUT], [0.8, { alpha: 0, size: 1.25, turn: 40 }]] },
  ],
});

const effects: Readonly<Record<string, Effect>> = {
  tianshubaoku_beijing1: dust,
  tianshubaoku_beijing2: leaves,
  yaolingshengji: rise('#7fe0a0', (pen) => pen.spark(0, 0, 15, '#eafff0'), 10),
  yaolingshengxing: rise('#ffc84a', (pen) => pen.solid(star(0, 0, 17, 0.5, 5), '#ffd84a', { line: 2, edge: 2 }), 10),
};

/** What plays around badges under that name; null for any other one. */
export default function badgeEffect(name: string): Effect | null {
  // For hunhuan8_1 the parts are hunhuan, 8 and 1, which gives sparks with r = 130; tujian_4 has
  // no layer and gives rings with r = 88. Other digits match too, but only 4, 6 and 8 have a tone.
  const [, word, key = '', layer] = /^(hunhuan|tujian_|yeqian_)(\d|lan|jin|hong)(?:_([12]))?$/.exec(name) ?? [], tone = TONES[key];
  if (!word || !tone) return effects[name] ?? null;
  const r = word === 'hunhuan' ? 130 : word === 'tujian_' ? 88 : 62;
  return layer === '1' ? sparks(tone, r) : rings(tone, r);
}
