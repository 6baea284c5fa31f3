/*
 * Chooses an effect for the star domain from the name: a turning galaxy, a change of sky or a
 * falling star. The first two take their colour from the list of skies, so they exist just for the
 * tones listed there. The galaxy is made to repeat, with whole turns and pulses that end as they
 * began; the other two run through once and fade out.
 */
import { EASE_IN, EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { type Colour, dim, lit } from '../../colours';
import { oval, type Pen, range } from '../../Pen';
import { SKIES } from '../../pictures/starDomain';
import { type Effect, flash, type Piece, ring, spray } from '../ways';

const REACH = 205;

/** Stars along an arm that winds around the middle. */
const arm = (pen: Pen, colour: Colour) => range(46).map((i) => {
  // The distance grows from 26 to about 201, just inside REACH, while the angle winds through some
  // 214 degrees. The sine shakes the stars off the exact curve by up to 0.14 radians, and by the
  // same amount on every drawing.
  const far = 26 + i * 3.9, angle = i * 0.083 + Math.sin(i * 2.4) * 0.14, [x, y] = [Math.cos(angle) * far, Math.sin(angle) * far];
  const mist = i % 3 ? '' : pen.halo(x, y, 34 - i * 0.3, i % 2 ? colour : lit(colour, 0.35), 0.5);
  return mist + (i % 7 ? pen.flat(oval(x, y, 1.2 + (i % 4) * 0.7), i % 3 ? '#ffffff' : lit(colour, 0.6), 0.9) : pen.spark(x, y, 9));
}).join('');

/** Arms of stars that turn around their middle, and worlds that go the other way. */
const galaxy = (pen: Pen, colour: Colour): Piece[] => {
  // One arm is copied three times, 120 degrees apart.
  const arms = range(3).map((i) => pen.at(0, 0, arm(pen, colour), i * 120)).join('');
  const turning = (art: string, turns: number): Piece => ({ art, way: [[0, { turn: 0, alpha: 1 }, LINE], [1, { turn: turns * 360, alpha: 1 }]] });
  // Steps of 97 degrees instead of 90 keep the four worlds unevenly spaced. They share one drawing
  // with their orbit and so turn as one.
  const orbit = pen.stroke(oval(0, 0, REACH), lit(colour, 0.4), 1.6, 0.4) + range(4).map((i) => pen.at(0, 0, pen.ball(0, -REACH, 5 + i, lit(colour, 0.3), 1.4), i * 97)).join('');
  return [
    { art: pen.halo(0, 0, REACH + 25, dim(colour, 0.2), 0.75), way: [[0, { alpha: 0.8, size: 1 }, SMOOTH], [0.5, { alpha: 1, size: 1.06 }, SMOOTH], [1, { alpha: 0.8, size: 1 }]] },
    turning(arms, 1), turning(orbit, -1),
    { art: pen.halo(0, 0, 74, lit(colour, 0.7), 1) + pen.halo(0, 0, 34, '#ffffff', 1), way: [[0, { size: 1 }, SMOOTH], [0.25, { size: 1.14 }, SMOOTH], [0.5, { size: 1 }, SMOOTH], [0.75, { size: 1.14 }, SMOOTH], [1, { size: 1 }]] },
  ];
};

/** The old sky goes up in the light of the new one. */
const change = (pen: Pen, colour: Colour): Piece[] => [
  flash(pen.halo(0, 0, REACH, colour, 1), 0.2, 1.5, 0, 0.9), flash(ring(pen, 120, colour), 0.1, 1.8, 0.05, 0.8), flash(ring(pen, 80, lit(colour, 0.5)), 0.1, 2.2, 0.2, 1),
  ...spray(16, () => pen.spark(0, 0, 16, lit(colour, 0.6)), REACH + 20, 0.1, 1),
];

/** A star falls into the middle and bursts into light. */
const light = (pen: Pen): Piece[] => [
  { art: pen.flat('M-190 -5L10 -9Q22 0 10 9L-190 5Z', pen.blend(0, '#fff2c4/0', '#ffffff')), way: [[0, { alpha: 0, x: 190, y: -230, turn: 130 }, EASE_IN], [0.05, { alpha: 1 }, EASE_IN], [0.4, { alpha: 1, x: 0, y: 0, turn: 130 }, LINE], [0.46, { alpha: 0 }]] },
  flash(pen.halo(0, 0, 130, '#ffe9a8', 1), 0.3, 1.5, 0.34, 1), flash(ring(pen, 70, '#ffd66a'), 0.2, 1.9, 0.38, 0.95),
  { art: range(8).map((i) => pen.at(0, 0, pen.flat('M-7 0L0 -170L7 0Z', '#fff6d8', 0.8), i * 45)).join(''), way: [[0.34, { alpha: 0, size: 0.2, turn: 0 }, EASE_OUT], [0.55, { alpha: 1, size: 1, turn: 12 }, EASE_OUT], [1, { alpha: 0, size: 1.1, turn: 24 }]] },
  ...spray(10, () => pen.spark(0, 0, 14), 150, 0.4, 1),
];

/** What plays in the star domain under that name; null for any other one. */
export default function skyEffect(name: string): Effect | null {
  // A name that does not fit leaves both parts undefined and ends in null. The tone is compared
  // with the second entry of each sky, and the third entry is the colour.
  const [, part, tone] = /^xyc([zj])_(\w+)$/.exec(name) ?? [], [, , colour] = SKIES.find(([, own]) => own === tone) ?? [];
  const size = [480, 480] as const;
  // Answered before the colour is looked at, so this tone needs no sky of its own. Its star starts
  // at 190, -230 and is turned by 130 degrees, which is the direction to the middle; it arrives at
  // 0.4, frame 12 of 30, when the flash has already begun at 0.34.
  if (tone === 'faguang') return { frames: 30, size, colour: '#ffe9a8', draw: light };
  return colour ? { frames: part === 'z' ? 480 : 48, size, colour, draw: (pen) => (part === 'z' ? galaxy : change)(pen, colour) } : null;
}
