/*
 * Draws the effects of a hero's ascent and finds them by name. A name made of a part and a known
 * tone gets an effect built on the spot in that tone's colour; other names are looked up in a
 * fixed table. An effect's draw function puts together pieces, each of them artwork with keys
 * timed from 0 to 1. The gathering sparks and the burst are shared, so a change to either shows in
 * several effects at once.
 */
import { EASE_IN, EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { type Colour, GOLD, INK, lit } from '../../colours';
import { oval, type Pen, range, star } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray } from '../ways';

/** The spirit grows from blue to gold, and shines in all colours when he has ascended. */
const TONES: Readonly<Record<string, Colour>> = { lan: '#5fb8ff', zi: '#b487ff', hong_d: '#ff7a6a', hong: '#ff5c6c', jin: '#ffc83a', cai: '#ffe9a8' };
const LAST = '#8fe0ff';

/**
 * Both users pass one turn, so the last key, at 360 degrees, looks the same as the first. A
 * fraction of a turn would end in another pose.
 */
const turning = (art: string, turns: number): Piece => ({ art, way: [[0, { turn: 0, alpha: 1 }, LINE], [1, { turn: turns * 360, alpha: 1 }]] });
const breathing = (art: string, from: number, to: number, y = 0): Piece => ({
  art, way: [[0, { size: from, alpha: 0.85, y }, SMOOTH], [0.5, { size: to, alpha: 1, y: y - 8 }, SMOOTH], [1, { size: from, alpha: 0.85, y }]],
});

/** Somebody made of light, who sits on a lotus. */
const spirit = (pen: Pen, colour: Colour) => {
  const light = pen.blend(90, '#ffffff', lit(colour, 0.6), colour), line = { line: 3, ink: INK, edge: 3 };
  // Seven petals fan out from the middle: i = 0 gives x -72, y 57 and a tilt of -48 degrees, while
  // i = 3 gives 0, 66 and no tilt. The outer ones sit higher, like the rim of a bowl.
  const petals = range(7).map((i) => pen.at((i - 3) * 24, 66 + Math.abs(i - 3) * -3, pen.solid('M0 -26Q16 -8 0 18Q-16 -8 0 -26Z', lit(colour, 0.25), { line: 2, edge: 2 }), (i - 3) * 16)).join('');
  const legs = pen.solid('M-68 58Q-60 30 0 32Q60 30 68 58Q40 74 0 66Q-40 74 -68 58Z', colour, { ...line, paint: light });
  const body = pen.solid('M-30 44Q-44 -2 -22 -20Q0 -30 22 -20Q44 -2 30 44Q0 56 -30 44Z', colour, { ...line, paint: light });
  const arms = pen.tube('M-26 -10Q-52 20 -10 36', lit(colour, 0.5), 13, 3) + pen.tube('M26 -10Q52 20 10 36', lit(colour, 0.5), 13, 3);
  const head = pen.solid('M-8 -74Q0 -96 8 -74Z', lit(colour, 0.3), { line: 2.4, edge: 2 }) + pen.ball(0, -48, 25, lit(colour, 0.65), 3);
  const face = pen.stroke('M-13 -46Q-8 -41 -3 -46M3 -46Q8 -41 13 -46', INK, 2.6) + pen.gem(0, -60, 4, colour, { sides: 4, line: 1.2 });
  return petals + legs + body + arms + head + face + pen.gem(0, 12, 10, colour, { sides: 6, line: 2 });
};

const wheel = (pen: Pen, colour: Colour) =>
  pen.stroke(oval(0, 0, 128), colour, 7, 0.3) + pen.stroke(oval(0, 0, 128), lit(colour, 0.6), 2.4, 0.9) +
  range(8).map((i) => pen.at(0, 0, pen.flat(star(0, -128, 12, 0.4, 4), lit(colour, 0.7)), i * 45)).join('');

/** Sparks come from all sides. */
const gathering = (pen: Pen, colour: Colour): Piece[] => range(12).map((i) => {
  // The remainder scatters the starts without chance and keeps them below 0.55, so the last key,
  // 0.42 later, stays under 1. For i = 2 it is 0.74 less 0.55, thus 0.19: that spark is brightest
  // at 0.33 and gone in the middle at 0.61.
  const angle = (i / 12) * Math.PI * 2, [x, y] = [Math.cos(angle) * 176, Math.sin(angle) * 150], at = (i * 0.37) % 0.55;
  return {
    art: pen.halo(0, 0, 14, colour, 0.8) + pen.spark(0, 0, 9 + (i % 3) * 2),
    way: [[0, { alpha: 0, x, y, size: 1 }, LINE], [at + 0.01, { alpha: 0, x, y }, EASE_IN], [at + 0.14, { alpha: 1, x: x * 0.7, y: y * 0.7 }, EASE_IN], [at + 0.42, { alpha: 0, x: 0, y: 0, size: 0.3 }]],
  };
});

/**
 * A late begin would push the ends past 1, hence the caps: with 0.6 the flash would end at 1.2 and
 * is cut to 1. Begin itself must stay below 0.96, or the ring and the sparks would have no time
 * left.
 */
const burst = (pen: Pen, colour: Colour, size: number, begin = 0): Piece[] => [
  flash(pen.halo(0, 0, size, colour, 1), 0.3, 1.6, begin, Math.min(1, begin + 0.6)),
  flash(ring(pen, size * 0.6, colour), 0.2, 1.9, begin + 0.04, Math.min(1, begin + 0.6)),
  ...spray(12, () => pen.spark(0, 0, 14), size * 1.4, begin + 0.04, Math.min(1, begin + 0.75)),
];

const beam = (pen: Pen, colour: Colour): Piece => ({
  art: pen.flat('M-80 -500H80V90Q0 130 -80 90Z', pen.blend(0, `${colour}/0`, `${lit(colour, 0.4)}/0.5`, '#ffffff/0.9', `${lit(colour, 0.4)}/0.5`, `${colour}/0`)),
  way: [[0, { alpha: 0, wide: 0.1 }, EASE_IN], [0.25, { alpha: 1, wide: 0.7 }, SMOOTH], [0.62, { wide: 1.5, alpha: 1 }, EASE_OUT], [1, { alpha: 0, wide: 0.2 }]],
});

const effects: Readonly<Record<string, Effect>> = {
  yuanshen_xunhuan: {
    frames: 150, colour: '#8f9cff',
    draw: (pen, colour) => [breathing(pen.at(0, 0, pen.halo(0, 0, 90, colour, 1), 0, [2.2, 0.9]), 0.9, 1.12), ...gathering(pen, colour)],
  },
  yuanshen_jihuo: { frames: 80, colour: GOLD, draw: (pen, colour) => [...gathering(pen, colour), ...burst(pen, colour, 130, 0.4)] },
  feishenanniu: {
    frames: 120, colour: '#ffe27a',
    // The first six of the twelve sparks have angles from 0 to 150 degrees, so they come from the
    // sides and from below, none from above.
    draw: (pen, colour) => [breathing(pen.at(0, 0, pen.halo(0, 0, 90, colour, 1), 0, [2, 0.7]), 0.92, 1.12), ...gathering(pen, colour).slice(0, 6)],
  },
  feisheng_renwu: { frames: 36, colour: '#ffe27a', draw: (pen, colour) => burst(pen, colour, 70) },
  feisheng: {
    frames: 150, size: [720, 1000], colour: '#ffe9a8',
    draw: (pen, colour) => [beam(pen, colour), ...gathering(pen, colour), ...burst(pen, LAST, 220, 0.6), ...burst(pen, colour, 170, 0.64)],
  },
  xianjietupo: { frames: 60, size: [360, 360], colour: GOLD, draw: (pen, colour) => [...burst(pen, colour, 150, 0.3), ...gathering(pen, colour)] },
  yingxiongfuneng: { frames: 36, colour: '#ffe27a', draw: (pen, colour) => burst(pen, colour, 66) },
  tiandao_dianliang: { frames: 40, colour: '#8fe0ff', draw: (pen, colour) => burst(pen, colour, 74) },
};

/** What plays under that name while a hero ascends; null for any other one. */
export default function ascendEffect(name: string): Effect | null {
  const [, part, tone = ''] = /^xiuxian_(benti2?|huiju2?)_(\w+)$/.exec(name) ?? [], colour = TONES[tone];
  // Names without a known tone end up here. Asking for own keys keeps words such as toString,
  // which plain objects inherit, from being taken for effects.
  if (!colour) return Object.hasOwn(effects, name) ? effects[name]! : null;
  const draw = (pen: Pen): Piece[] => {
    if (part === 'benti') return [breathing(pen.halo(0, 0, 130, colour, 0.9), 0.9, 1.08), breathing(spirit(pen, colour), 0.99, 1.01)];
    if (part === 'benti2') return [turning(range(12).map((i) => pen.at(0, 0, pen.flat('M-16 0L0 -210L16 0Z', pen.blend(90, `${i % 2 ? LAST : '#ffb8e8'}/0`, `${colour}/0.7`)), i * 30)).join(''), 1)];
    return part === 'huiju' ? gathering(pen, colour) : [turning(wheel(pen, colour), 1)];
  };
  return { frames: 180, size: [460, 460], colour, draw };
}
