/*
 * Builds the animated light around a battle's result, and any other scene given to `staged`. A
 * scene function draws its parts about the middle and gives each a way to come and often a way to
 * stay, in times from 0 to 1. `staged` puts every part on a bone of its own and stretches those
 * ways to the length of each action asked for. The order of the parts counts: it gives them their
 * names and sets the shield behind the blades. Where a part stays, its coming should end in the
 * state in which its staying begins, or it jumps.
 */
import { EASE_IN, EASE_OUT, LINE, PAST, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { type Colour, GOLD, lit, STEEL } from '../colours';
import { fit } from '../fit';
import { formOf } from '../items/forms';
import { box, oval, type Pen, polygon, range } from '../Pen';
import { type Beat, Figure, type Times } from './Figure';
import type { Piece } from './ways';

type Way = Piece['way'];

/** Something seen in a scene of light: how it comes, and what it does from then on. */
export interface Part {
  art: string;
  /**
   * Played in every action but `loop`, and in `loop` too if the part has no `stays`.
   */
  comes: Way;
  /**
   * Played in `loop` alone. It should end looking as it began, since it is played over and over.
   */
  stays?: Way;
  glow?: boolean;
}

const WHITE = '#ffffff';
/** Light is drawn small and shown large: nobody sees the difference, and it loads faster. */
export const SOFT = 64;
/**
 * Taken in turn by index, so the 26 papers of `won` use the first two colours five times and the
 * others four times.
 */
const CONFETTI = ['#ff6a5c', '#ffc93c', '#6fd06a', '#5aa8f0', '#c07af0', '#ff9ad0'];

/** Light that falls apart from the middle. */
export const beams = (pen: Pen, reach: number, colour: Colour, count = 12) =>
  range(count).map((i) => pen.at(0, 0, pen.flat(`M0 0L${-reach * 0.12} ${-reach}L${reach * 0.12} ${-reach}Z`, pen.blend(-90, `${colour}/0.8`, `${colour}/0`)), (i * 360) / count)).join('');

/**
 * `flat` presses the ring down until it seems to lie on the ground: a radius of 75 with 0.24 is
 * only 18 high. The broad faint line goes first, so that the thin bright one lies on top of it.
 */
export const ring = (pen: Pen, r: number, colour: Colour, flat = 1) =>
  pen.stroke(oval(0, 0, r, r * flat), colour, 8, 0.5) + pen.stroke(oval(0, 0, r, r * flat), lit(colour, 0.6), 3);

/** A thing about its middle. */
const held = (pen: Pen, form: 'sword' | 'shield', tone: Colour, metal: Colour, size: number) =>
  pen.at(-size / 2, -size / 2, fit(pen, formOf(form)(pen, { tone, accent: metal, metal, rank: 4 })), 0, size / 100);

/** Specks that rise or sink for ever, each in its own time. */
export const specks = (count: number, art: (i: number) => string, from: number, to: number, width: number): Part[] =>
  range(count).map((i) => {
    // Steps of 53 in 100 scatter the specks without chance, and no two of the first hundred share
    // a place. For a width of 520 the first three stand at -260, 15.6 and -228.8. `begin` stays
    // below 0.6 and `end` below 0.98, so each speck is gone before the loop starts again.
    const x = (((i * 53) % 100) / 100 - 0.5) * width, begin = (i / count) * 0.6, end = begin + 0.38;
    // While the scene comes, the specks are unseen; they live in `loop` only. The hundredth after
    // `begin` keeps the second key apart from the first for speck 0, whose `begin` is 0.
    return {
      art: art(i),
      comes: [[0, { alpha: 0, x, y: from }], [1, { alpha: 0 }]],
      stays: [
        [0, { alpha: 0, x, y: from, size: 0.5, turn: 0 }, LINE], [begin + 0.01, { alpha: 0, y: from, size: 0.5 }, LINE],
        [begin + 0.1, { alpha: 1, size: 1 }, LINE], [end - 0.1, { alpha: 1 }, LINE], [end, { alpha: 0, x: x * 1.1, y: to, turn: 120 }],
      ],
    };
  });

const spread = (count: number, art: (i: number) => string, reach: number, begin: number, fall: number): Part[] =>
  range(count).map((i) => {
    // The even circle is disturbed by 0, 0.35 or 0.7 radians, and the distance lies between 0.55
    // and 0.99 of `reach`. Nothing is random, so the same picture comes out each time.
    const a = (i / count) * Math.PI * 2 + (i % 3) * 0.35, far = reach * (0.55 + ((i * 37) % 45) / 100);
    // A quarter of `reach` is taken from `y`, which lifts the whole burst before it falls.
    const [x, y] = [Math.cos(a) * far, Math.sin(a) * far - reach * 0.25];
    // The pieces wait unseen in the middle until `begin`, are farthest out 0.3 later and then drop
    // by `fall`. To keep the keys in order, `begin` must lie above 0 and below 0.7.
    return {
      art: art(i),
      comes: [
        [0, { alpha: 0, x: 0, y: 0, size: 0.4, turn: 0 }, LINE], [begin, { alpha: 0 }, EASE_OUT], [begin + 0.03, { alpha: 1, x: x * 0.2, y: y * 0.2, size: 1 }, EASE_OUT],
        [begin + 0.3, { alpha: 1, x, y, turn: i % 2 ? 200 : -200 }, EASE_IN], [1, { alpha: 0, x: x * 1.1, y: y + fall, turn: i % 2 ? 520 : -520 }],
      ],
    };
  });

/** The same way, so many times as large. */
const grown = (way: Way, times: number): Way =>
  way.map(([at, state, how], i) => [at, { ...state, ...((i === 0 || state.size !== undefined) && { size: (state.size ?? 1) * times }) }, how]);

/** Two blades meet before a shield, and all is light and paper. */
function won(pen: Pen): Part[] {
  const blade = held(pen, 'sword', '#d8e6f4', GOLD, 190);
  // A blade with `side` 1 flies in from the left, at -460, and the other is its mirror image. They
  // meet at 0.2, spring back by 14 and close again at 0.3. The first step names no size, but
  // `grown` gives it 1.75 there, so the blade is large from the start.
  const cross = (side: number): Part => ({
    art: side > 0 ? blade : pen.at(0, 0, blade, 0, [-1, 1]),
    comes: grown([
      [0, { alpha: 0, x: side * -460, y: 200, turn: side * -70 }, EASE_IN], [0.08, { alpha: 1 }, EASE_IN], [0.2, { x: 0, y: 0, turn: 0, size: 1 }, EASE_OUT],
      [0.24, { x: side * -14, y: 8 }], [0.3, { x: 0, y: 0 }], [0.82, { alpha: 1, size: 1.04 }, EASE_IN], [1, { alpha: 0, size: 1.3, y: -60 }],
    ], 1.75),
  });
  // Nothing is seen until 0.19, just before the blades meet. At 0.3 the light has four fifths of
  // its size, 3.2 where `to` is 4, and it spreads to the rest while it fades.
  const flash = (art: string, to: number, end: number): Part => ({
    art, comes: [[0, { alpha: 0, size: 0.2, turn: 0 }], [0.19, { alpha: 0, size: 0.2 }, EASE_OUT], [0.3, { alpha: 1, size: to * 0.8 }, LINE], [end, { alpha: 0, size: to, turn: 40 }]],
  });
  return [
    flash(beams(pen, 110, '#ffe08a'), 4, 1), flash(pen.halo(0, 0, SOFT, '#fff0b8', 1), 5.5, 0.9), flash(ring(pen, 90, GOLD), 3.5, 0.6),
    { art: held(pen, 'shield', '#c8402c', GOLD, 145), comes: grown([[0, { alpha: 0, size: 0.2 }], [0.19, { alpha: 0, size: 0.3 }, PAST], [0.36, { alpha: 1, size: 1 }], [0.82, { alpha: 1, size: 1.04 }, EASE_IN], [1, { alpha: 0, size: 1.3, y: -60 }]], 1.75) },
    cross(1), cross(-1),
    ...spread(12, () => pen.spark(0, 0, 22, '#fff6d0'), 260, 0.2, 40),
    ...spread(26, (i) => pen.flat(box(-7, -11, 14, 22, 3), CONFETTI[i % CONFETTI.length]!), 430, 0.21, 420),
  ];
}

/** Warm light stands behind the best one. */
function glory(pen: Pen): Part[] {
  const up = -230;
  return [
    {
      art: pen.halo(0, 0, SOFT, '#ffd66a', 0.9), comes: [[0, { alpha: 0, y: up, size: 1 }, EASE_OUT], [1, { alpha: 1, size: 6 }]],
      stays: [[0, { alpha: 1, y: up, size: 6 }, SMOOTH], [0.5, { size: 6.5 }, SMOOTH], [1, { size: 6 }]],
    },
    {
      art: beams(pen, 110, '#ffe9a8'), comes: [[0, { alpha: 0, y: up, size: 0.6, turn: -60 }, EASE_OUT], [1, { alpha: 1, size: 3.6, turn: 0 }]],
      stays: [[0, { alpha: 1, y: up, size: 3.6, turn: 0 }, LINE], [1, { alpha: 1, turn: 30 }]],
    },
    {
      art: pen.at(0, 0, pen.halo(0, 0, 100, '#fff2c0', 1), 0, [1, 0.26]) + ring(pen, 75, GOLD, 0.24) + ring(pen, 59, '#fff0c0', 0.24),
      comes: [[0, { alpha: 0, size: 0.4 }, PAST], [0.7, { alpha: 1, size: 2.6 }], [1, { size: 2.5 }]],
      stays: [[0, { alpha: 1, size: 2.5 }, SMOOTH], [0.5, { size: 2.64 }, SMOOTH], [1, { size: 2.5 }]],
    },
    ...specks(14, (i) => pen.spark(0, 0, 10 + (i % 3) * 6, i % 2 ? WHITE : '#ffe27a'), 10, -520, 520),
  ];
}

/** Golden wings beside the word. */
function wings(pen: Pen): Part[] {
  // Each feather is 21 shorter than the one before, sits 15 lower and turns 13 degrees further:
  // the first is 168 long at -22 degrees, the sixth 63 long at 43.
  const feather = (i: number) => {
    const long = 168 - i * 21;
    return pen.at(0, i * 15, pen.solid(`M0 -9Q${long * 0.5} -36 ${long} -30Q${long * 0.72} 10 0 13Z`, i % 2 ? '#ffe9b0' : '#f6c04a', { line: 3, edge: 3 }), -22 + i * 13);
  };
  // Reversed because what is drawn later lies on top: the longest feather must cover the shorter
  // ones.
  const wing = range(6).reverse().map(feather).join('');
  const one = (side: number): Part => ({
    art: side > 0 ? wing : pen.at(0, 0, wing, 0, [-1, 1]),
    comes: [[0, { alpha: 0, x: side * 60, turn: side * 50, size: 0.4 }, PAST], [0.8, { alpha: 1, x: side * 108, turn: 0, size: 1 }], [1, { alpha: 1 }]],
    stays: [[0, { alpha: 1, x: side * 108, turn: 0, size: 1 }, SMOOTH], [0.5, { turn: side * -4 }, SMOOTH], [1, { turn: 0 }]],
  });
  return [
    { art: pen.halo(0, 0, SOFT, '#ffdf7a', 0.9), comes: [[0, { alpha: 0, size: 0.8 }, EASE_OUT], [1, { alpha: 1, size: 2.6 }]], stays: [[0, { alpha: 1, size: 2.6 }], [1, { alpha: 1 }]] }, one(1), one(-1),
    ...specks(8, (i) => pen.spark(0, 0, 12 + (i % 3) * 5), 50, -70, 420),
  ];
}

/** The shield has broken. */
function lost(pen: Pen): Part[] {
  const shield = held(pen, 'shield', '#5a6688', STEEL, 300);
  // Both halves use this one line as their inner edge, so they fit together without a gap until
  // they part. It runs to 170 either way, past the shield's 150.
  const crack = [[0, -170], [18, -60], [-20, -10], [14, 50], [0, 170]] as const;
  const piece = (side: number) => polygon([[side * 170, -170], ...crack, [side * 170, 170]]);
  const half = (side: number): Part => ({
    // What is clipped is not measured: a shape that nobody sees says how large it is.
    art: pen.flat(piece(side), STEEL, 0.01) + pen.clip(piece(side), shield),
    comes: [
      [0, { alpha: 0, y: -60, size: 1.4 }, EASE_IN], [0.2, { alpha: 1, y: 0, size: 1 }, SMOOTH], [0.34, { x: side * 5 }, SMOOTH], [0.45, { x: side * 9, turn: side * 3 }, EASE_IN],
      [1, { alpha: 0, x: side * 90, y: 230, turn: side * 38 }],
    ],
  });
  return [
    { art: pen.halo(0, 0, SOFT, '#7f9ad8', 0.7), comes: [[0, { alpha: 0, size: 2 }], [0.25, { alpha: 1, size: 3.8 }], [1, { alpha: 0, size: 4.7 }]] },
    half(-1), half(1), ...spread(14, (i) => pen.flat(polygon([[-9, -7], [10, -4], [3, 10]]), i % 2 ? '#8f9cc0' : '#5a6688'), 210, 0.36, 260),
  ];
}

const leaf = (pen: Pen, i: number) => pen.flat('M-12 0Q0 -11 14 0Q0 9 -12 0Z', i % 2 ? '#8a7fb0' : '#6f8fc0', 0.9);

/** The moon stands behind who did his best. */
function dusk(pen: Pen): Part[] {
  const moon = (y: number): Way => [[0, { alpha: 1, y, size: 5 }, SMOOTH], [0.5, { size: 5.3 }, SMOOTH], [1, { size: 5 }]];
  return [
    { art: pen.halo(0, 0, SOFT, '#8fa8e8', 0.75), comes: [[0, { alpha: 0, y: -230, size: 3 }, EASE_OUT], [1, { alpha: 1, size: 5 }]], stays: moon(-230) },
    { art: pen.at(0, 0, pen.halo(0, 0, SOFT, '#6f80b8', 0.9), 0, [1, 0.24]), comes: [[0, { alpha: 0, size: 2 }], [1, { alpha: 1, size: 4.4 }]], stays: [[0, { alpha: 1, size: 4.4 }], [1, { alpha: 1 }]] },
    ...specks(9, (i) => leaf(pen, i), -480, 30, 560),
  ];
}

/** Mist drifts about the word. */
function mist(pen: Pen): Part[] {
  const puff = (side: number): Part => ({
    art: pen.at(0, 0, pen.halo(0, 0, SOFT, '#7c8cc4', 0.8), 0, [1.3, 0.5]),
    comes: [[0, { alpha: 0, x: side * 30, size: 2 }], [1, { alpha: 1, x: side * 80 }]],
    stays: [[0, { alpha: 1, x: side * 80, size: 2 }, SMOOTH], [0.5, { x: side * 110 }, SMOOTH], [1, { x: side * 80 }]],
  });
  return [puff(1), puff(-1), ...specks(5, (i) => leaf(pen, i), -60, 90, 380)];
}

/** The golden edge under the rewards; light runs along it. */
function edge(pen: Pen): Part[] {
  const half = (side: number) =>
    pen.at(0, 0, pen.flat(box(26, -2, 320, 4), pen.blend(0, '#ffe9b0', '#e9c27a', '#e9c27a/0')) +
      pen.stroke('M30 0C60 -26 96 -20 92 -4C88 8 70 4 74 -5M96 0C118 20 148 16 146 3C143 -6 130 -4 132 4', GOLD, 3.4), 0, [side, 1]);
  const gem = pen.gem(0, 0, 17, '#e8483c', { tall: 1 });
  return [
    { art: half(1) + half(-1) + gem, comes: [[0, { alpha: 0, wide: 0.2 }, EASE_OUT], [1, { alpha: 1, wide: 1 }]], stays: [[0, { alpha: 1, wide: 1 }], [1, { alpha: 1 }]] },
    { art: pen.at(0, 0, pen.halo(0, 0, 60, WHITE, 1), 0, [1, 0.14]), comes: [[0, { alpha: 0 }], [1, { alpha: 0 }]], stays: [[0, { alpha: 0, x: -320 }, LINE], [0.1, { alpha: 1 }, LINE], [0.4, { alpha: 1 }, LINE], [0.5, { alpha: 0, x: 320 }, LINE], [1, { alpha: 0 }]] },
  ];
}

/**
 * A scene entered here is known to `isTriumph` and `triumph` at once.
 */
const scenes: Readonly<Record<string, (pen: Pen) => Part[]>> = {
  shengli_1: won, shengli_2: glory, shengli_3: wings, shibai_1: lost, shibai_2: dusk, shibai_3: mist, dibanwenli: edge,
};

/**
 * Asks for own keys only, so that a name such as `toString` is no scene. Ask this before
 * `triumph`, which throws on a name without a scene.
 */
export const isTriumph = (name: string): boolean => Object.hasOwn(scenes, name);

/** What plays around the result of a battle. */
export const triumph = (name: string, times?: Times): Figure => staged(name, scenes[name]!, times);

/** A scene of light about its middle. "loop" is what stays; every other action comes. */
export function staged(name: string, draw: (pen: Pen) => Part[], times: Times = {}, density?: number): Figure {
  const figure = new Figure(name, [720, 720], density);
  const parts = draw(figure.pen);
  // The index makes the name that bone, slot and beats share. All bones lie at 0,0, which is why
  // art must be drawn about its own middle.
  parts.forEach(({ art, glow }, i) => {
    figure.bone(`part${i}`, 'root', 0, 0);
    figure.slot(`part${i}`, `part${i}`, art, glow ? { glow } : {});
  });
  for (const [action, time] of Object.entries(times)) {
    const beats = parts.flatMap(({ comes, stays }, i) =>
      ((action === 'loop' && stays) || comes).map(([at, { size, wide = 1, high = 1, ...rest }, how = SMOOTH]): Beat => {
        // A step that tells no size writes no scale; otherwise one that only changes alpha would
        // set the part back to size 1. A size of 2 with a `wide` of 0.5 becomes 1 across and 2
        // high.
        const scale = size === undefined && wide === 1 && high === 1 ? {} : { scaleX: (size ?? 1) * wide, scaleY: (size ?? 1) * high };
        // Parts of the whole become frames here: 0.2 of an action of 60 is frame 12.
        return [at * time.duration, { [`part${i}`]: { ...rest, ...scale } }, how];
      }),
    );
    figure.act(action, time, beats);
  }
  return figure;
}
