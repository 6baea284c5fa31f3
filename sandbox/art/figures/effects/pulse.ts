/*
 * Finds the effects around blessings and soul maps by name. A numbered name gets a rim in the
 * colour of its rank, any other is looked up in the table, whose entries combine a few motions:
 * turning, breathing, flashing and streaming. Turning and breathing pieces return to the look they
 * began with, while flashes and sprays play through once per run.
 */
import { LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { type Colour, GOLD, lit } from '../../colours';
import { rankColour } from '../../marks';
import { oval, type Pen, range, star } from '../../Pen';
import { rim } from '../rim';
import { type Effect, flash, type Piece, ring, spray, stream } from '../ways';

/** Goes on for ever: as it begins, so it ends. */
const turning = (art: string, turns: number, low = 1): Piece => ({
  art, way: [[0, { turn: 0, alpha: 1 }, LINE], [0.5, { turn: turns * 180, alpha: low }, LINE], [1, { turn: turns * 360, alpha: 1 }]],
});
const breathing = (art: string, from: number, to: number): Piece => ({
  art, way: [[0, { size: from, alpha: 0.6 }, SMOOTH], [0.5, { size: to, alpha: 1 }, SMOOTH], [1, { size: from, alpha: 0.6 }]],
});

/** A seal that turns in the middle of a soul map, half as large as it is shown. */
const seal = (pen: Pen, colour: Colour): Piece[] => {
  // One mark is drawn at the top of the circle and copied by rotation: 24 marks stand 15 degrees
  // apart, 12 marks 30.
  const marks = (count: number, r: number, size: number) => range(count).map((i) => pen.at(0, 0, pen.flat(star(0, -r, size, 0.4, 4), lit(colour, 0.5)), (i * 360) / count)).join('');
  const outer = pen.stroke(oval(0, 0, 164), colour, 1.4, 0.5) + pen.stroke(oval(0, 0, 156), colour, 0.7, 0.5) + marks(24, 160, 4);
  const inner = pen.stroke(star(0, 0, 110, 0.5, 6), colour, 1, 0.45) + pen.stroke(oval(0, 0, 104), colour, 1, 0.5) + marks(12, 104, 5);
  // The rings make one whole turn in opposite directions, so both are back in place at the last
  // frame.
  return [breathing(pen.halo(0, 0, 90, colour, 0.5), 0.9, 1.1), turning(outer, 1), turning(inner, -1)];
};

const stars = (pen: Pen, colour: Colour): Piece[] => range(22).map((i) => {
  // Remainders scatter the stars the same way on every drawing. As 7 and 13 share no factor with
  // 22, no two stars have the same x or the same y. The start stays below 0.7, so the last key,
  // 0.28 later, stays below 1; the extra 0.01 keeps the second key apart from the first when the
  // start is 0, as for star 0.
  const x = (((i * 7 + 3) % 22) / 22 - 0.5) * 680, y = (((i * 13 + 1) % 22) / 22 - 0.5) * 1100, at = (i * 0.29) % 0.7;
  return {
    art: pen.halo(0, 0, 12, colour, 0.7) + pen.spark(0, 0, 5 + (i % 3) * 3),
    way: [[0, { alpha: 0, x, y, size: 0.5 }, LINE], [at + 0.01, { alpha: 0 }, SMOOTH], [at + 0.12, { alpha: 0.9, size: 1, y: y - 14 }, SMOOTH], [at + 0.28, { alpha: 0, size: 0.5, y: y - 40 }]],
  };
});

const effects: Readonly<Record<string, Effect>> = {
  acted: { frames: 150, colour: '#7fd0ff', draw: (pen, colour) => [breathing(pen.halo(0, 0, 62, colour, 0.85), 0.9, 1.12)] },
  can_act: {
    frames: 90, colour: '#ffd84a',
    draw: (pen, colour) => [breathing(pen.stroke(oval(0, 0, 50), colour, 4) + pen.halo(0, 0, 60, colour, 0.5), 0.92, 1.08)],
  },
  wai_kuang: {
    frames: 120, colour: GOLD,
    // A quarter turn is enough here: the four arrows stand 90 degrees apart, so after 90 degrees
    // the figure looks as it did at first. With another number of arrows the share of a turn must
    // change too.
    draw: (pen, colour) => [turning(pen.stroke(oval(0, 0, 54), colour, 3) + range(4).map((i) => pen.at(0, 0, pen.solid('M0 -66L9 -52H-9Z', lit(colour, 0.3), { line: 2, edge: 1.4 }), i * 90)).join(''), 0.25)],
  },
  lingtu_dianliang: {
    frames: 40, colour: '#a8e4ff',
    draw: (pen, colour) => [flash(pen.halo(0, 0, 96, colour, 1), 0.3, 1.4, 0, 0.8), flash(ring(pen, 60, colour), 0.2, 1.6, 0.06, 0.8), ...spray(10, () => pen.spark(0, 0, 11), 96, 0.08, 1)],
  },
  lt_zhongxing: { frames: 600, size: [360, 360], colour: '#a48cff', draw: seal },
  lt_beijing: { frames: 420, size: [720, 1200], colour: '#a8b8ff', draw: stars },
  cwzfxuanzhong: { frames: 120, colour: '#ffd84a', draw: (pen, colour) => rim(pen, colour, 158, 78) },
  zhufuxilian: {
    frames: 54, size: [360, 300], colour: '#7fdcff',
    draw: (pen, colour) => [
      flash(pen.flat(oval(0, 0, 170, 110), pen.bloom(0.5, 0.5, 0.5, '#ffffff/0.95', `${colour}/0.7`, `${colour}/0`)), 0.4, 1.2, 0, 0.9),
      flash(ring(pen, 90, colour), 0.3, 1.6, 0.05, 0.7), ...stream(18, (i) => (i % 3 ? pen.ball(0, 0, 5 + (i % 4), colour, 1.4) : pen.spark(0, 0, 13)), 100, -120, 330),
    ],
  },
};

/** What plays about blessings and soul maps under that name; null for any other one. */
export default function pulseEffect(name: string): Effect | null {
  // Just one digit matches. It is kept as text, so "0" still counts as found, which the number 0
  // would not.
  const colour = /^shuwuzhufu_(\d)$/.exec(name)?.[1];
  if (colour) return { frames: 180, colour: rankColour(Number(colour)), draw: (pen) => rim(pen, rankColour(Number(colour)), 222, 110) };
  return Object.hasOwn(effects, name) ? effects[name]! : null;
}
