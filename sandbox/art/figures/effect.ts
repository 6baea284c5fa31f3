/*
 * Turns the name of an effect into an animated figure. The name is matched to a kind, and the
 * entry for that kind, or one that ownEffect has for the name, draws a list of pieces. A piece is
 * an art with a way: keys at fractions of the action, from 0 to 1, with an easing. effectBody
 * gives each piece a bone and a slot and stretches its way over the frames of each action, so one
 * movement serves actions of different lengths. effectFigure builds the finished drawing from
 * that.
 */
import { EASE_IN, EASE_OUT, LINE, PAST, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { type Colour, dim, lit } from '../colours';
import { hash } from '../Dice';
import { oval, type Pen, range, star } from '../Pen';
import { buffs } from './buffs';
import { type Beat, type Drawing, Figure, type Times } from './Figure';
import { ownEffect } from './ownEffect';
import { rim, toneOf } from './rim';
import { type Effect, flash, type Piece, ring, spray, stream } from './ways';

/**
 * The order counts in effectKind, which takes the first kind found inside a name: one with both
 * "fire" and "burst" in it becomes a burst.
 */
export const EFFECTS = [
  'slash', 'arrow', 'burst', 'heal', 'shield', 'stun', 'fire', 'ice', 'poison', 'levelup', 'shine', 'tap', 'headframe', 'cardframe', 'sleep', 'hush', 'taunt',
] as const;
export type EffectKind = (typeof EFFECTS)[number];

const WHITE = '#ffffff';

const plus = (pen: Pen, colour: Colour) => pen.solid('M-4 -12H4V-4H12V4H4V12H-4V4H-12V-4H-4Z', colour, { line: 2, edge: 2 });

const flame = (pen: Pen, outer: Colour, inner: Colour) =>
  pen.solid('M0 -44C6 -28 26 -18 22 4C20 20 8 26 0 26C-10 26 -22 18 -22 2C-22 -8 -14 -12 -12 -24C-6 -18 -2 -28 0 -44Z', outer, { line: 0, edge: 3, paint: pen.blend(90, lit(outer, 0.1), outer, lit(inner, 0.1)) }) +
  pen.flat('M0 -18C4 -8 12 -2 11 9C10 18 4 21 0 21C-6 21 -11 16 -11 8C-11 0 -2 -6 0 -18Z', inner);

/**
 * The spread stands first, so an entry below would win over one of the same name in buffs; sleep,
 * hush and taunt have no entry below and come from buffs. effectBody uses frames and hit only when
 * it is given no times.
 */
const effects: Record<EffectKind, Effect> = {
  ...buffs,
  slash: {
    frames: 24,
    hit: 8,
    colour: '#7fd0ff',
    draw(pen, colour) {
      const cut = (m: number) =>
        pen.flat('M-84 -30Q0 -62 84 34Q10 -26 -84 -30Z', pen.blend(20, `${colour}/0.2`, `${colour}/1`, `${lit(colour, 0.4)}/1`)) + pen.flat('M-50 -34Q10 -44 66 18Q6 -24 -50 -34Z', WHITE) + pen.spark(72 * m, 22, 10);
      // A cut lasts 0.62 of the action from its begin. The first goes from 0.05 to 0.67 and the
      // second, turned by -74, from 0.3 to 0.92, so they overlap and both fade out before the end.
      // A begin above 0.38 would put keys past the action's end.
      const one = (turn: number, begin: number): Piece => ({
        art: cut(1),
        way: [[begin, { alpha: 0, size: 0.3, wide: 0.3, turn }, EASE_OUT], [begin + 0.16, { alpha: 1, size: 1, wide: 1.1 }, LINE], [begin + 0.3, { alpha: 1 }, EASE_IN], [begin + 0.62, { alpha: 0, wide: 1.3, size: 0.9 }]],
      });
      return [flash(pen.halo(0, 0, 70, colour, 0.8), 0.5, 1.2, 0.2, 0.9), one(0, 0.05), one(-74, 0.3), ...spray(7, () => pen.spark(0, 0, 9, lit(colour, 0.7)), 76, 0.3, 1)];
    },
  },
  arrow: {
    frames: 26,
    hit: 12,
    colour: '#ffd36a',
    draw(pen, colour) {
      const shaft = pen.flat('M-90 0L20 -5L20 5Z', pen.blend(0, `${colour}/0`, `${colour}/0.9`)) + pen.tube('M-26 0L30 0', '#a8713c', 4, 2) + pen.solid('M50 0L28 -9L34 0L28 9Z', '#e4eef8', { line: 2, edge: 1.6 }) + pen.solid('M-26 0L-36 -9L-22 -7L-14 0L-22 7L-36 9Z', '#e8543c', { line: 2, edge: 1.4 });
      return [
        { art: shaft, way: [[0, { alpha: 0, x: -170, y: -40, turn: 12 }, LINE], [0.06, { alpha: 1 }, LINE], [0.46, { x: -24, y: 0, turn: 12, alpha: 1 }, EASE_OUT], [0.7, { x: -20, turn: 8 }], [0.9, { alpha: 1 }], [1, { alpha: 0 }]] },
        flash(pen.solid(star(0, 0, 42, 0.45, 8), lit(colour, 0.4), { line: 0, edge: 0 }) + pen.flat(star(0, 0, 24, 0.5, 8), WHITE), 0.3, 1.2, 0.44, 0.8),
        ...spray(6, () => pen.spark(0, 0, 8, colour), 60, 0.46, 1, 16),
      ];
    },
  },
  burst: {
    frames: 32,
    hit: 6,
    colour: '#ff9a3c',
    draw(pen, colour) {
      const cloud = (c: Colour) =>
        [[-11, 5, 13], [12, 6, 12], [0, -7, 16]].map(([x, y, r]) => pen.flat(oval(x!, y!, r!), pen.bloom(0.35, 0.3, 0.8, lit(c, 0.45), c, dim(c, 0.25)))).join('');
      return [
        flash(pen.halo(0, 0, 96, colour, 1), 0.4, 1.3, 0, 0.7),
        flash(ring(pen, 58, colour), 0.2, 1.5, 0.08, 0.75),
        ...spray(9, (i) => cloud(i % 3 ? '#8d7a86' : '#b8a09c'), 70, 0.14, 1, -14),
        flash(pen.flat(star(0, 0, 74, 0.5, 11, 8), colour) + pen.flat(star(0, 0, 56, 0.52, 11), '#ffd84a') + pen.flat(star(0, 0, 32, 0.6, 9), WHITE), 0.2, 1.15, 0, 0.5),
        ...spray(8, (i) => pen.flat(oval(0, 0, 4 + (i % 3)), i % 2 ? '#ffe27a' : colour), 98, 0.05, 0.8, 26),
      ];
    },
  },
  heal: {
    frames: 48,
    hit: 16,
    colour: '#6fe07a',
    draw(pen, colour) {
      return [
        { art: pen.at(0, 0, pen.halo(0, 0, 70, colour, 0.9), 0, [1, 0.32]) + ring(pen, 52, colour, 0.3), way: [[0, { alpha: 0, y: 62, size: 0.4 }, EASE_OUT], [0.25, { alpha: 1, size: 1 }], [0.75, { alpha: 1, size: 1.05 }], [1, { alpha: 0, size: 1.2 }]] },
        { art: pen.flat('M-46 60L-38 -60Q0 -74 38 -60L46 60Q0 76 -46 60Z', pen.blend(90, `${colour}/0`, `${lit(colour, 0.3)}/0.6`)), way: [[0.05, { alpha: 0, high: 0.3, y: 20 }, EASE_OUT], [0.35, { alpha: 1, high: 1, y: 0 }], [0.9, { alpha: 0, high: 1.1 }]] },
        ...stream(9, (i) => (i % 3 ? plus(pen, i % 2 ? colour : lit(colour, 0.5)) : pen.spark(0, 0, 11, '#f6ffd0')), 56, -70, 84),
      ];
    },
  },
  shield: {
    frames: 50,
    hit: 12,
    colour: '#6ab8ff',
    draw(pen, colour) {
      // Seven honeycomb cells. A six-pointed star whose inner points lie at 0.87 of the radius is
      // almost exactly a hexagon, since the middle of a hexagon's side lies at cos 30°, about
      // 0.866. The outer columns sit 22 lower or higher than the middle one, so that the cells
      // interlock.
      const cells = [[0, -48], [-30, -26], [30, -26], [0, -4], [-30, 18], [30, 18], [0, 40]].map(([x, y]) => pen.stroke(star(x!, y!, 19, 0.87, 6), lit(colour, 0.6), 1.8, 0.7)).join('');
      return [
        { art: pen.flat(oval(0, 0, 66, 78), pen.bloom(0.5, 0.5, 0.5, `${colour}/0.1`, `${colour}/0.25`, `${colour}/0.75`)) + cells + pen.stroke(oval(0, 0, 66, 78), lit(colour, 0.55), 4) + pen.stroke('M-46 -36Q-32 -62 -8 -68', WHITE, 6, 0.85), way: [[0, { alpha: 0, size: 0.5 }, PAST], [0.28, { alpha: 1, size: 1 }], [0.55, { size: 1.04, alpha: 0.9 }], [0.82, { size: 1, alpha: 1 }], [1, { alpha: 0, size: 1.12 }]] },
        flash(ring(pen, 66, colour, 1.15), 0.7, 1.4, 0.2, 0.7),
        ...spray(6, () => pen.spark(0, 0, 10), 80, 0.2, 0.9),
      ];
    },
  },
  stun: {
    frames: 60,
    colour: '#ffd84a',
    draw(pen, colour) {
      const stars: Piece[] = range(4).map((i) => ({
        art: pen.solid(star(0, 0, i % 2 ? 11 : 14, 0.48, 5), i % 2 ? lit(colour, 0.4) : colour, { line: 2.2, edge: 2 }),
        way: range(9).map((k) => {
          // Each star starts a quarter turn after the one before and runs along the ellipse that
          // is drawn as the ring, 40 by 12. Star 0 at k 2 is at x 0, y 12 with size 1.1, the near
          // side; at k 6 it is at y -12 with size 0.6, the far side. Key 8 returns to the place of
          // key 0 with a full turn of 360, so the action can repeat without a jump.
          const a = ((k / 8 + i / 4) * 2 * Math.PI);
          return [k / 8, { x: Math.cos(a) * 40, y: Math.sin(a) * 12, size: 0.85 + Math.sin(a) * 0.25, turn: k * 45, alpha: 1 }, LINE] as const;
        }),
      }));
      return [{ art: pen.stroke(oval(0, 0, 40, 12), lit(colour, 0.5), 2.4, 0.6), way: [[0, { alpha: 1 }], [1, { alpha: 1 }]] }, ...stars];
    },
  },
  fire: {
    frames: 44,
    hit: 10,
    colour: '#ff6a2c',
    draw(pen, colour) {
      // The from value decides which tongues a numbered action shows: "1" has only the large one
      // at -12, "2" adds the one at 16, and the outer two need "3" and "4". A tongue lives for
      // 0.62 of the action, so the latest, begun at 0.3, is gone by 0.92.
      const tongue = (x: number, size: number, begin: number, from: number): Piece => ({
        from,
        art: flame(pen, colour, '#ffe27a'),
        way: [[begin, { alpha: 0, x, y: 46, size: size * 0.3 }, EASE_OUT], [begin + 0.15, { alpha: 1, y: 22, size, high: 1.15 }], [begin + 0.3, { high: 0.9, turn: 6 }], [begin + 0.45, { high: 1.2, turn: -6, alpha: 1 }], [begin + 0.62, { alpha: 0, y: 2, size: size * 0.6, high: 1.4 }]],
      });
      return [flash(pen.halo(0, 14, 86, colour, 0.9), 0.5, 1.1, 0, 1, 0.4), tongue(-34, 1, 0.1, 3), tongue(36, 0.95, 0.2, 4), tongue(-12, 1.5, 0, 1), tongue(16, 1.3, 0.3, 2), ...stream(8, (i) => pen.flat(oval(0, 0, 3 + (i % 3)), i % 2 ? '#ffe27a' : colour), 30, -86, 90)];
    },
  },
  ice: {
    frames: 46,
    hit: 10,
    colour: '#7fdcff',
    draw(pen, colour) {
      const shard = pen.solid('M-10 40L-14 4L0 -46L14 4L10 40Z', colour, { line: 2.2, edge: 2.6, relief: 0.9, paint: pen.blend(0, lit(colour, 0.75), colour), inside: pen.flat('M0 -60H30V50H0Z', dim(colour, 0.25), 0.6) });
      // Shards push up from half their sideways distance and stand 0.14 after their begin. The
      // last two keys don't depend on begin, so the shards rise one after another but vanish
      // together; begin has to stay below 0.6 to keep the keys in order.
      const grow = (x: number, turn: number, size: number, begin: number): Piece => ({
        art: shard,
        way: [[begin, { alpha: 0, x: x * 0.5, y: 60, size: size * 0.2, turn }, PAST], [begin + 0.14, { alpha: 1, x, y: 20, size }], [0.74, { alpha: 1, size }, EASE_IN], [0.92, { alpha: 0, size: size * 1.12, y: 30 }]],
      });
      // Three strokes with barbs at both ends, turned by 0, 60 and 120 degrees, make the six arms.
      const flake = range(3).map((i) => pen.at(0, 0, pen.stroke('M0 -11V11M-4 -8L0 -4L4 -8M-4 8L0 4L4 8', WHITE, 2.2), i * 60)).join('');
      return [flash(pen.halo(0, 16, 84, colour, 0.85), 0.4, 1.15, 0.05, 1, 0.3), grow(-42, -30, 0.9, 0.12), grow(42, 30, 0.85, 0.18), grow(-20, -13, 1.2, 0.04), grow(22, 14, 1.1, 0.08), grow(0, 0, 1.5, 0), ...spray(8, () => flake, 86, 0.5, 1, 20)];
    },
  },
  poison: {
    frames: 54,
    hit: 14,
    colour: '#9ad03c',
    draw(pen, colour) {
      // This colour is fixed, so a tint by name changes only the other half of the palette.
      const violet = '#8a4fc4';
      // The radius goes round 8, 11 and 14 while the colour alternates, so a look repeats only
      // after six bubbles.
      const bubble = (i: number) => pen.solid(oval(0, 0, 8 + (i % 3) * 3), i % 2 ? colour : violet, { line: 2, edge: 2.6, relief: 0.8 }) + pen.shine(-3, -4, 2.6, 1.6);
      const skull = pen.solid('M-18 -6C-20 -28 20 -28 18 -6C18 2 12 6 10 8L10 16H-10L-10 8C-12 6 -18 2 -18 -6Z', lit(colour, 0.55), { line: 2.4, edge: 3 }) + [-7.5, 7.5].map((x) => pen.flat(oval(x, -5, 5, 5.6), dim(violet, 0.5))).join('') + pen.stroke('M-4 10V15M0 10V15M4 10V15', dim(violet, 0.4), 2);
      return [
        { art: pen.at(0, 0, pen.halo(0, 0, 80, violet, 0.9), 0, [1, 0.4]) + pen.at(0, 4, pen.halo(0, 0, 56, colour, 0.9), 0, [1, 0.4]), way: [[0, { alpha: 0, y: 48, size: 0.5 }, EASE_OUT], [0.3, { alpha: 1, size: 1 }], [0.7, { alpha: 1, size: 1.08 }], [1, { alpha: 0 }]] },
        ...stream(10, bubble, 50, -62, 96),
        ...[0, -42, 42].map((x, i): Piece => ({
          from: i + 1,
          art: skull, way: [[0.2, { alpha: 0, x, y: 10, size: 0.4 }, PAST], [0.42, { alpha: 1, y: -16, size: i ? 0.8 : 1.2 }], [0.7, { alpha: 0.9, y: -30 }], [0.94, { alpha: 0, y: -52, size: i ? 0.9 : 1.4 }]],
        })),
      ];
    },
  },
  levelup: {
    frames: 70,
    hit: 20,
    colour: '#ffc93c',
    draw(pen, colour) {
      const arrow = pen.solid('M0 -26L24 0H11V24H-11V0H-24Z', colour, { line: 2.6, edge: 3, relief: 0.8 });
      return [
        { art: pen.at(0, 0, pen.halo(0, 0, 78, colour, 1), 0, [1, 0.32]) + ring(pen, 58, colour, 0.3), way: [[0, { alpha: 0, y: 74, size: 0.3 }, EASE_OUT], [0.2, { alpha: 1, size: 1 }], [0.7, { alpha: 1, size: 1.06 }], [1, { alpha: 0, size: 1.25 }]] },
        { art: pen.flat('M-52 74L-44 -90H44L52 74Q0 92 -52 74Z', pen.blend(90, `${colour}/0`, `${lit(colour, 0.4)}/0.75`)), way: [[0.05, { alpha: 0, high: 0.2, y: 40 }, EASE_OUT], [0.3, { alpha: 1, high: 1, y: 0 }], [0.6, { alpha: 0.8 }], [0.95, { alpha: 0, wide: 0.5 }]] },
        ...stream(12, (i) => pen.spark(0, 0, 8 + (i % 3) * 4, i % 2 ? WHITE : lit(colour, 0.4)), 70, -96, 100),
        { art: arrow, way: [[0.12, { alpha: 0, y: 50, size: 0.5 }, PAST], [0.4, { alpha: 1, y: -14, size: 1.35 }], [0.72, { alpha: 1, y: -24, size: 1.3 }, EASE_IN], [0.95, { alpha: 0, y: -84, size: 1 }]] },
      ];
    },
  },
  shine: {
    frames: 90,
    colour: '#ffdf7a',
    draw(pen, colour) {
      // Twelve rays stand 30 degrees apart and turn by exactly 30 over the action, so the last
      // frame looks like the first and the loop has no seam. Another number of rays needs another
      // turn.
      const rays = range(12).map((i) => pen.at(0, 0, pen.flat('M0 0L-13 -112L13 -112Z', pen.blend(-90, `${colour}/0.85`, `${colour}/0`)), i * 30)).join('');
      // Thinner rays in the gaps, 15 degrees off, which turn the other way by the same one step.
      const few = range(12).map((i) => pen.at(0, 0, pen.flat('M0 0L-6 -96L6 -96Z', pen.blend(-90, '#ffffff/0.7', '#ffffff/0')), i * 30 + 15)).join('');
      return [
        { art: rays, way: [[0, { turn: 0, alpha: 0.9, size: 1 }, LINE], [0.5, { turn: 15, alpha: 1, size: 1.06 }, LINE], [1, { turn: 30, alpha: 0.9, size: 1 }]] },
        { art: few, way: [[0, { turn: 0, alpha: 0.8 }, LINE], [1, { turn: -30, alpha: 0.8 }]] },
        { art: pen.halo(0, 0, 66, colour, 1), way: [[0, { size: 1, alpha: 1 }, SMOOTH], [0.5, { size: 1.12 }, SMOOTH], [1, { size: 1 }]] },
        ...range(6).map((i): Piece => {
          const a = (i / 6) * Math.PI * 2 + 0.4;
          // Spreads the sparks over time in another order than round the circle: i from 0 to 5
          // gives 0, 5, 4, 3, 2 and 1 sevenths. The latest starts at about 0.71 and is out by
          // 0.93, within the action. The key at b + 0.02 keeps a spark hidden until its turn.
          const b = (i * 5) % 6 / 7;
          return { art: pen.spark(0, 0, 13), way: [[0, { alpha: 0, x: Math.cos(a) * 72, y: Math.sin(a) * 72, size: 0.3 }], [b + 0.02, { alpha: 0, size: 0.3 }], [b + 0.1, { alpha: 1, size: 1, turn: 30 }], [b + 0.22, { alpha: 0, size: 0.3, turn: 60 }]] };
        }),
      ];
    },
  },
  tap: {
    frames: 22,
    colour: '#ffe9a8',
    draw: (pen, colour) => [
      flash(ring(pen, 30, colour), 0.25, 1.3, 0, 0.9, 0.2),
      flash(pen.halo(0, 0, 34, colour, 1), 0.4, 1, 0, 0.6),
      ...spray(6, (i) => (i % 2 ? pen.solid(star(0, 0, 7, 0.5, 5), lit(colour, 0.2), { line: 1.6, edge: 1.4 }) : pen.spark(0, 0, 8)), 46, 0.05, 1, 8),
    ],
  },
  headframe: { frames: 150, colour: '#ffd84a', draw: (pen, colour) => rim(pen, colour, 112, 112) },
  cardframe: { frames: 180, colour: '#ffd84a', draw: (pen, colour) => rim(pen, colour, 150, 214) },
};

/** What a name says of the effect. */
const WORDS: readonly (readonly [RegExp, EffectKind])[] = [
  [/shenbingjinglian/, 'fire'], [/shenbinggaizao/, 'levelup'],
  [/zhangjie_kq_up$|shengxing/, 'burst'], [/zhangjie/, 'shine'],
  [/changjing/, 'shine'], [/tubiaozhuangji/, 'burst'], [/tubiao/, 'shine'], [/^txbk|^daojutx/, 'headframe'], [/^kpbk/, 'cardframe'], [/dianji|tap|click|touch/, 'tap'], [/shengji|level|upgrade|tupo|jinjie|jihuo/, 'levelup'], [/zhiliao|heal|huifu|jiaxue/, 'heal'],
  [/dun|shield|hudun|guard/, 'shield'], [/yun|stun|xuan/, 'stun'], [/huo|fire|yan|flame|burn/, 'fire'], [/bing|ice|dong|xue|frost/, 'ice'],
  [/du\b|duwu|poison/, 'poison'], [/jian\b|arrow|she\b/, 'arrow'], [/dao|slash|zhan|kan|sword|cut/, 'slash'], [/bao(?!xiang)|burst|boom|zha|hit/, 'burst'],
];

/** The effect that a name speaks of; light that shines where it says nothing. */
export function effectKind(name: string): EffectKind {
  // The English kind names are tried before WORDS and match anywhere in the name, in either case.
  const found = EFFECTS.find((kind) => name.toLowerCase().includes(kind));
  // The first pattern that fits wins, so the special ones must stay above the general ones.
  // "shenbingjinglian" becomes fire by the first entry; further down, "bing" would make it ice. In
  // the same way "tubiaozhuangji" is a burst, while other names with "tubiao" shine.
  return found ?? WORDS.find(([word]) => word.test(name.toLowerCase()))?.[1] ?? 'shine';
}

/** How long an effect takes where no table says so, under each name that it is usually played by. */
function ownTimes({ frames, hit }: Effect): Times {
  // For slash this gives 24 frames with hit1 at frame 8. A kind without a hit, such as stun, gets
  // no event.
  const time = { duration: frames, events: hit === undefined ? [] : [{ name: 'hit1', frame: hit }] };
  return Object.fromEntries(['play', 'in', 'loop', 'show', 'effect'].map((action) => [action, time]));
}

/** What a piece does in an action: it comes to where it stays, stays, or goes from there. */
function wayIn(action: string, { comes, goes }: Effect, { way }: Piece): Piece['way'] {
  // The pose of the first key counts as the place where the piece stays, so an effect with comes
  // or goes must open its ways with the resting pose. At size 1.5 a piece comes in from 0.3 over
  // 1.68 to 1.5, and goes out at 1.95. Other actions play the way as it is written.
  const [[, stay]] = way as [Piece['way'][0]], size = stay.size ?? 1;
  const here = { alpha: 1, ...stay, size };
  if (action === comes) return [[0, { ...here, alpha: 0, size: size * 0.2 }, EASE_OUT], [0.6, { ...here, size: size * 1.12 }, SMOOTH], [1, here]];
  return action === goes ? [[0, here, EASE_IN], [1, { ...here, alpha: 0, size: size * 1.3 }]] : way;
}

/** The figure of an effect about its middle, not yet written down. Its actions look alike and take their own time. */
export function effectBody(name: string, times?: Times, kind = effectKind(name)): Figure {
  const own = ownEffect(name);
  const effect = own ?? effects[kind];
  const figure = new Figure(`effect ${name}`, effect.size ?? [160, 160], effect.size ? 1.5 : 2);
  const isFrame = kind === 'headframe' || kind === 'cardframe';
  // A name that is just the kind keeps the entry's colour, even for a frame. Other frames take
  // their tone from the name, and the rest are lightened when the hash of the name divides by 3.
  const colour = name === kind ? effect.colour : isFrame ? toneOf(name) : tinted(effect.colour, name);
  const pieces = effect.draw(figure.pen, colour);
  // The index ties a piece to its bone, its slot and its beats below, so the list must keep its
  // order between here and there.
  pieces.forEach(({ art, glow }, i) => {
    figure.bone(`piece${i}`, 'root', 0, 0);
    figure.slot(`piece${i}`, `piece${i}`, art, glow ? { glow } : {});
  });
  // An empty table counts as none; otherwise the figure would end up without any action.
  const known = times && Object.keys(times).length ? times : ownTimes(effect);
  for (const [action, time] of Object.entries(known)) {
    // An action named by a number shows the pieces whose from is not above it. Other names give
    // NaN, and "0" gives 0, and both fall back to Infinity, which shows them all.
    const count = Number(action) || Infinity;
    const beats = pieces.flatMap((piece, i) => {
      const { from = 0, only = '' } = piece, way = wayIn(action, effect, piece);
      // The first pose is put at time 0 as well, so a piece whose way starts later already waits
      // in it, mostly unseen at alpha 0, from the first frame.
      return [[0, way[0]![1], LINE] as const, ...way].map(([at, { size, wide = 1, high = 1, ...rest }, how = SMOOTH]): Beat => {
        // Size, wide and high merge into two scales: size 0.9 with wide 1.3 gives 1.17 across and
        // 0.9 upwards. A key with none of them sets no scale. A key with only high counts size as
        // 1, so a size from an earlier key has to be written again.
        const scale = size === undefined && wide === 1 && high === 1 ? {} : { scaleX: (size ?? 1) * wide, scaleY: (size ?? 1) * high };
        // Spread last, so it overrides the alpha of each key and the piece stays hidden for the
        // whole action. An empty only fits any action, since every string ends with the empty one.
        const seen = from > count || !action.endsWith(`${only}`) ? { alpha: 0 } : {};
        return [at * time.duration, { [`piece${i}`]: { ...rest, ...scale, ...seen } }, how];
      });
    });
    figure.act(action, time, beats);
  }
  return figure;
}

/** The skeleton of an effect. */
export const effectFigure = (name: string, times?: Times): Drawing => effectBody(name, times).build();

/** Effects of one kind differ a little by their names. */
const tinted = (colour: Colour, name: string) => (hash(name) % 3 ? colour : lit(colour, 0.25));
