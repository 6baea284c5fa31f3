/*
 * Builds two kinds of figure from a name: an egg that rocks or bursts, and a flat circle that
 * turns. The egg keeps one drawing per colour in its slots, and each action chooses among them by
 * the end of its name, so one figure serves the three colours. The circle takes its colour from
 * its own name instead, ignores the given times and has a single action of fixed length.
 */
import { EASE_IN, EASE_OUT, LINE, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { type Colour, dim, GOLD, lit } from '../colours';
import { oval, type Pen, range, star } from '../Pen';
import { type Beat, Figure, type Pose, type Times } from './Figure';

/** Blue, purple and gold, as the actions and the names of lights call them. */
const TONES = { lanse: '#5a9be0', zise: '#b06be0', jinse: '#f0a83a' } as const;
const LIGHTS: Readonly<Record<string, Colour>> = { lan: TONES.lanse, zi: TONES.zise, cheng: TONES.jinse };

const WHOLE = 'M0 -150C36 -150 58 -102 58 -64C58 -22 34 0 0 0C-34 0 -58 -22 -58 -64C-58 -102 -36 -150 0 -150Z';
/**
 * Both halves start with this line from left to right and then return round the top or the bottom,
 * so their broken edges fit; a change here reaches both.
 */
const CRACK = 'M-58 -72L-38 -58L-16 -84L6 -60L30 -84L58 -70';
const UPPER = `${CRACK}C55 -108 35 -150 0 -150C-35 -150 -55 -108 -58 -72Z`;
const LOWER = `${CRACK}C58 -24 34 0 0 0C-34 0 -58 -24 -58 -72Z`;

/**
 * The spots, band and shine keep their places whatever the shape, so the halves carry the whole
 * egg's pattern when they take its place.
 */
function shell(pen: Pen, shape: string, tone: Colour) {
  const spots = [[-30, -102, 17], [24, -118, 11], [34, -58, 19], [-20, -40, 14], [2, -84, 8]].map(([x, y, r]) => pen.flat(oval(x!, y!, r!, r! * 1.15), dim(tone, 0.12), 0.75));
  const band = pen.stroke('M-60 -22Q0 6 60 -22', lit(GOLD, 0.3), 7, 0.9);
  return pen.solid(shape, lit(tone, 0.45), { line: 3.5, edge: 6, inside: spots.join('') + band + pen.shine(-26, -118, 15, 7, -50) });
}

export const isOfEggs = (name: string): boolean => name === 'jingling_fudan' || /^fazhen_/.test(name);

/**
 * Expects a name that isOfEggs accepts, since any name but the egg's becomes a circle.
 */
export const ofEggs = (name: string, times: Times = {}): Figure => (name === 'jingling_fudan' ? egg(name, times) : circle(name));

/** An egg of three colours: it rocks, and it bursts. */
function egg(name: string, times: Times): Figure {
  // The tones keep the key order of TONES. The index found for an action below picks from slot
  // drawings made in this order, so the two must not drift apart.
  const figure = new Figure(name, [220, 260], 2), { pen } = figure, tones = Object.values(TONES);
  const parts = ['egg', 'upper', 'lower'] as const;
  for (const part of [...parts, 'light']) figure.bone(part, 'root', 0, part === 'light' ? -76 : 0);
  figure.slot('glow', 'root', tones.map((tone) => pen.at(0, -66, pen.halo(0, 0, 104, lit(tone, 0.2), 0.6))));
  figure.slot('lower', 'lower', tones.map((tone) => shell(pen, LOWER, tone)), { alpha: 0 });
  figure.slot('upper', 'upper', tones.map((tone) => shell(pen, UPPER, tone)), { alpha: 0 });
  figure.slot('egg', 'egg', tones.map((tone) => shell(pen, WHOLE, tone)));
  figure.slot('light', 'light', pen.halo(0, 0, 110, '#fff3c4', 1) + pen.flat(star(0, 0, 96, 0.4, 10), '#fff8de', 0.9), { alpha: 0 });
  for (const [action, time] of Object.entries(times)) {
    // An action that ends in zise gives 1, the second drawing of each slot. The name must end in
    // one of the three keys, as findIndex gives -1 otherwise.
    const show = Object.keys(TONES).findIndex((tone) => action.endsWith(tone)), { duration: d } = time;
    const dyed: Pose = { glow: { show }, egg: { show }, upper: { show }, lower: { show } };
    const rock = (at: number, turn: number): Beat => [at * d, { egg: { turn } }, SMOOTH];
    // An idle egg rocks during the first 0.4 and then rests upright until d, where it meets its
    // beginning. Any other action bursts it: with d = 100 it shakes every 6 frames up to 42, the
    // halves replace the whole between 42 and 46 under the rising light, and the upper one is
    // flung up by 70.
    const beats: Beat[] = action.startsWith('idle')
      ? [[0, dyed], ...[0, 5, -4, 3, 0, 0].map((turn, i) => rock(i * 0.1, turn)), rock(1, 0)]
      : [
          [0, dyed], ...range(8).map((i) => rock(i * 0.06, i % 2 ? 7 : -7)),
          [0.42 * d, { egg: { alpha: 1 }, upper: { alpha: 0 }, lower: { alpha: 0 }, light: { alpha: 0, scaleX: 0.3, scaleY: 0.3 } }, LINE],
          [0.46 * d, { egg: { alpha: 0 }, upper: { alpha: 1, y: 0, turn: 0 }, lower: { alpha: 1 }, light: { alpha: 1 } }, EASE_OUT],
          [0.7 * d, { upper: { alpha: 1, y: -90, turn: 40 }, lower: { alpha: 1 }, light: { scaleX: 1.7, scaleY: 1.7, alpha: 0.9 }, glow: { alpha: 1 } }, EASE_IN],
          [d, { upper: { alpha: 0, y: -60, turn: 90 }, lower: { alpha: 0 }, light: { alpha: 0, scaleX: 2, scaleY: 2 }, glow: { alpha: 0 } }],
        ];
    figure.act(action, time, beats);
  }
  return figure;
}

/** A circle of signs on the ground that turns. */
function circle(name: string): Figure {
  // The part after the first underscore picks the colour, so fazhen_zi is purple; a part that
  // LIGHTS does not know gives gold.
  const figure = new Figure(name, [420, 200], 1.5), { pen } = figure, tone = LIGHTS[name.split('_')[1]!] ?? TONES.jinse, TURN = 480;
  figure.bone('ground', 'root', 0, 0);
  figure.bone('wheel', 'ground', 0, 0);
  figure.slot('glow', 'ground', pen.halo(0, 0, 200, tone, 0.9));
  // Twelve signs, 30 degrees apart, fill the full turn at radius 158, between the rings of 182 and
  // 134.
  const signs = range(12).map((i) => pen.at(0, 0, pen.flat(star(0, -158, 12, 0.45, 4), lit(tone, 0.7)), i * 30)).join('');
  const rings = [182, 134, 62].map((r) => pen.stroke(oval(0, 0, r), lit(tone, 0.55), r > 150 ? 7 : 4, 0.95)).join('');
  figure.slot('wheel', 'wheel', rings + signs + pen.stroke(star(0, 0, 132, 0.58, 6), lit(tone, 0.7), 4, 0.9));
  // The flattening sits on ground, the parent, and the turn on wheel, its child. Thus the circle
  // turns within a flat plane; squeezed on the wheel itself, the ellipse would tumble.
  figure.stand({ ground: { scaleY: 0.34 } });
  // 360 degrees look the same as 0 and LINE keeps the speed even, at 0.75 degrees a frame, so the
  // loop shows no seam.
  figure.act('effect', { duration: TURN }, [[0, { wheel: { turn: 0 } }, LINE], [TURN, { wheel: { turn: 360 } }, LINE]]);
  return figure;
}
