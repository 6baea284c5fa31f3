/*
 * Builds the animated scenes of a hero draw: sky, clouds, falling stars, bursts of light, cards,
 * titles and small loops. A table maps a name to a function that takes a pen and returns a list of
 * parts, and summons hands that function to staged with the times. A part is a drawing with key
 * frames whose times are shares from 0 to 1: comes for the entrance and, where given, stays for
 * what goes on after it. Small helpers build parts that many scenes share. A name has to pass
 * isSummons before summons gets it, since the lookup there is not checked.
 */
import { EASE_IN, EASE_OUT, LINE, PAST, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { type Colour, dim, GOLD, lit } from '../colours';
import { Dice } from '../Dice';
import { drawWords } from '../marks';
import { box, oval, Pen, range, star } from '../Pen';
import { embed } from '../raster';
import type { Figure, Times } from './Figure';
import { beams, type Part, ring, SOFT, specks, staged } from './triumph';

type Way = Part['comes'];

const WHITE = '#ffffff';
/** The best hero of a draw gives its light the colour. */
const TONES = { lan: '#3f9ef0', zi: '#a85cf4', jin: '#ffb52e' } as const;
/** A card of the reveal. */
const [WIDTH, HEIGHT] = [164, 286];

/**
 * Centred on 0, 0, so that it scales and turns about its middle. grow is added on every side and
 * to the corner, which keeps outlines parallel: card(3) is 170 by 292 with a corner of 17.
 */
const card = (grow = 0, corner = 14) => box(-WIDTH / 2 - grow, -HEIGHT / 2 - grow, WIDTH + 2 * grow, HEIGHT + 2 * grow, corner + grow);
const glowing = (part: Part): Part => ({ ...part, glow: true });

/** The circle that calls heroes: rings, a star of eight points, and signs between them. */
function seal(pen: Pen, r: number, tone: Colour, pale: Colour) {
  // Two strokes make one glowing line: a faint one three times as wide, and a thin pale one over
  // it.
  const line = (d: string, width: number) => pen.stroke(d, tone, width * 3, 0.3) + pen.stroke(d, pale, width);
  // Four signs repeat round the circle. Each is turned about its own middle first and then moved
  // out to 0.86 of r, between the rings at 0.77 and 0.97. Their strokes do not grow with r, so a
  // larger seal has relatively smaller signs.
  const signs = range(16).map((i) => pen.at(0, 0, pen.stroke(['M-8 -8H8L0 8Z', 'M0 -9V9M-8 -3H8', 'M-8 0A8 8 0 1 1 8 0', 'M-8 8L0 -9L8 8'][i % 4]!, pale, 2.6, 0.9), (i * 360) / 16)).map((sign, i) =>
    pen.at(Math.cos((i / 16) * 2 * Math.PI) * r * 0.86, Math.sin((i / 16) * 2 * Math.PI) * r * 0.86, sign)).join('');
  const studs = range(8).map((i) => pen.at(Math.cos((i / 8) * 2 * Math.PI) * r * 0.76, Math.sin((i / 8) * 2 * Math.PI) * r * 0.76, pen.halo(0, 0, r * 0.07, pale, 1) + pen.spark(0, 0, r * 0.06))).join('');
  return pen.flat(oval(0, 0, r), pen.bloom(0.5, 0.5, 0.5, `${tone}/0.35`, `${tone}/0.05`, `${tone}/0.3`)) +
    line(oval(0, 0, r * 0.97), 5) + line(oval(0, 0, r * 0.77), 3) + line(oval(0, 0, r * 0.36), 3) +
    line(star(0, 0, r * 0.76, 0.54, 8), 2.6) + line(star(0, 0, r * 0.76, 0.765, 8, 22.5), 1.6) + signs + studs;
}

/** Stars on a square, thrown by its name. */
const stars = (pen: Pen, count: number, side: number) =>
  pen.seeded(`stars ${count}`, () => range(count).map((i) => {
    const [x, y] = [pen.dice.between(-side, side), pen.dice.between(-side, side)];
    // Every ninth star, beginning with the first, is a spark; the rest are dots. The dice are
    // thrown in a fixed order, so another throw in here would move the stars that follow.
    return i % 9 ? pen.flat(oval(x, y, pen.dice.between(0.5, 1.5)), WHITE, 0.85) : pen.spark(x, y, pen.dice.between(4, 7), '#dfe8ff');
  }).join(''));

/** Night, and stars that come nearer. */
const sky = (pen: Pen): Part[] => {
  // Growth speeds up towards the end, from size to 2.6 times size, which looks like flying into
  // the stars. The turn triples as well: 8 at the middle becomes 24.
  const near = (size: number, turn: number): Part => ({
    art: stars(pen, size > 3 ? 70 : 46, 120), comes: [[0, { alpha: 0.4, size, turn: 0 }, EASE_IN], [0.5, { alpha: 1, size: size * 1.25, turn }, EASE_IN], [1, { alpha: 1, size: size * 2.6, turn: turn * 3 }]],
  });
  // The backdrop is a small box of 16 by 32 scaled by 54, so it covers 864 by 1728. It comes first
  // in the list, with the glow and the stars after it.
  return [
    { art: pen.flat(box(-8, -16, 16, 32), pen.blend(90, '#0d1030', '#2a2468', '#5c3a8c', '#241c54')), comes: [[0, { alpha: 0, wide: 54, high: 54 }], [0.08, { alpha: 1, wide: 54, high: 54 }], [1, { alpha: 1, wide: 54, high: 54 }]] },
    glowing({ art: pen.halo(0, 0, SOFT, '#7f5cf0', 0.7), comes: [[0, { alpha: 0.3, size: 4, turn: 0 }, SMOOTH], [1, { alpha: 1, size: 9 }]] }),
    near(3.2, 8), near(4.6, -6),
  ];
};

/** Clouds that open like curtains. */
const clouds = (pen: Pen): Part[] => {
  // Five soft discs, given as x, y and radius, overlap to one cloud.
  const puff = (tone: Colour) => [[-74, 12, 40], [-30, -14, 54], [28, -10, 50], [78, 14, 36], [0, 22, 56]]
    .map(([x, y, r]) => pen.flat(oval(x!, y!, r! * 1.3), pen.bloom(0.5, 0.5, 0.5, `${lit(tone, 0.5)}/0.95`, `${tone}/0.75/0.5`, `${dim(tone, 0.2)}/0`))).join('');
  return range(8).map((i): Part => {
    // Clouds alternate between left and right, with a new row after each pair, and i % 3 varies
    // height and size. For i = 5 that is the right side, y = -600 + 760 + 80 = 240 and size 2.4.
    const side = i % 2 ? 1 : -1, y = -600 + Math.floor(i / 2) * 380 + (i % 3) * 40, size = 3.4 - (i % 3) * 0.5;
    // Each cloud moves out on its own side, from 150 through 470 to 900, and is gone by 0.8.
    return { art: puff(i % 3 ? '#8f86d8' : '#b49ae4'), comes: [[0, { alpha: 1, x: side * 150, y, size }, EASE_IN], [0.55, { alpha: 1, x: side * 470, y: y - 40, size: size * 1.1 }, EASE_IN], [0.8, { alpha: 0, x: side * 900, y: y - 80, size: size * 1.3 }]] };
  });
};

/** A star that falls, with its tail. */
const meteor = (pen: Pen, tone: Colour) =>
  pen.flat('M0 -22Q-34 0 0 22L420 0Z', pen.blend(0, `${tone}/0.95`, `${tone}/0.5`, `${tone}/0`)) + pen.flat('M0 -11Q-18 0 0 11L300 0Z', pen.blend(0, WHITE, `${lit(tone, 0.6)}/0.6`, `${WHITE}/0`)) +
  pen.halo(0, 0, 58, tone, 1) + pen.flat(oval(0, 0, 17), WHITE) + pen.spark(0, 0, 46, WHITE);

const falling = (pen: Pen, tone: Colour, from: readonly [number, number], to: readonly [number, number], begin: number, end: number, size: number): Part => {
  // The meteor is drawn with its tail along positive x, so the angle is taken from the goal back
  // to the start. From 430, -900 to 0, 0 it is about -64 degrees, and the tail points up to the
  // right.
  const turn = (Math.atan2(from[1] - to[1], from[0] - to[0]) * 180) / Math.PI;
  // The star waits unseen at its start until begin, shows within 0.04 and vanishes 0.03 after it
  // arrives. The frames stay in order only while begin + 0.04 is below end and end is at most
  // 0.97.
  return glowing({ art: meteor(pen, tone), comes: [[0, { alpha: 0, x: from[0], y: from[1], size, turn }], [begin, { alpha: 0, x: from[0], y: from[1], size }, EASE_IN], [begin + 0.04, { alpha: 1 }, EASE_IN], [end, { alpha: 1, x: to[0], y: to[1], size: size * 1.2 }], [end + 0.03, { alpha: 0 }]] });
};

/**
 * A fifth of the time brings full light and 0.6 of the growth; the rest is spent fading while it
 * still spreads. From 0.4 to 9 between 0.48 and 1, the peak is at 0.584 with size 5.56. turn is
 * reached only at the end.
 */
const bursting = (art: string, from: number, to: number, begin: number, end: number, turn = 0): Part =>
  glowing({ art, comes: [[0, { alpha: 0, size: from, turn: 0 }], [begin, { alpha: 0, size: from }, EASE_OUT], [begin + (end - begin) * 0.2, { alpha: 1, size: from + (to - from) * 0.6 }, EASE_OUT], [end, { alpha: 0, size: to, turn }]] });

/** Where the star has fallen, light breaks out in its colour. */
const landing = (pen: Pen, tone: Colour): Part[] => [
  bursting(beams(pen, 120, tone, 16), 0.4, 9, 0.48, 1, 40), bursting(pen.halo(0, 0, SOFT, tone, 1), 1, 14, 0.48, 1), bursting(ring(pen, 90, tone), 0.2, 7, 0.48, 0.86),
  ...range(14).map((i): Part => {
    // The multiplication and remainder scatter the distances from 330 up to 519 without dice, so
    // they do not disturb other throws of the pen. For i = 3 it is 330 + 23 = 353.
    const a = (i / 14) * 2 * Math.PI, far = 330 + (i * 71) % 190;
    return glowing({ art: pen.spark(0, 0, 26, lit(tone, 0.6)), comes: [[0, { alpha: 0 }], [0.48, { alpha: 0, x: 0, y: 0, size: 0.4, turn: 0 }, EASE_OUT], [0.56, { alpha: 1 }, EASE_OUT], [1, { alpha: 0, x: Math.cos(a) * far, y: Math.sin(a) * far, size: 1.5, turn: 200 }]] });
  }),
];

/** A column of light, and then nothing but light. */
const column = (pen: Pen): Part[] => [
  glowing({ art: pen.flat(box(-40, -16, 80, 32), pen.blend(0, '#fff2b8/0', '#fff6d0/0.9', WHITE, '#fff6d0/0.9', '#fff2b8/0')), comes: [[0, { alpha: 0, wide: 0.2, high: 54 }], [0.5, { alpha: 0, wide: 0.2, high: 54 }, EASE_OUT], [0.62, { alpha: 1, wide: 1.6, high: 54 }, SMOOTH], [0.76, { wide: 2.2, high: 54 }, EASE_IN], [1, { alpha: 1, wide: 15, high: 54 }]] }),
  { art: pen.flat(box(-8, -16, 16, 32), '#fffaf0'), comes: [[0, { alpha: 0, wide: 54, high: 54 }], [0.8, { alpha: 0, wide: 54, high: 54 }, EASE_IN], [1, { alpha: 1 }]] },
];

/**
 * The seal swells, draws back a little at 0.5 and then bursts outwards as it fades. The specks
 * come with a motion meant for stays; here it is used as their entrance, and they get no stays.
 */
const calling = (pen: Pen): Part[] => [
  glowing({ art: seal(pen, 170, '#7f6cf4', '#e6dcff'), comes: [[0, { alpha: 0, size: 0.4, turn: -90 }, EASE_OUT], [0.3, { alpha: 1, size: 1.7, turn: 0 }, SMOOTH], [0.5, { size: 1.6, turn: 20 }, EASE_OUT], [0.56, { size: 2 }, EASE_OUT], [1, { alpha: 0, size: 4.4, turn: 100 }]] }),
  ...specks(12, (i) => pen.spark(0, 0, 12 + (i % 3) * 6, '#d8ccff'), 300, -320, 560).map(({ art, stays }) => glowing({ art, comes: stays! })),
];

/**
 * The entrance turns from -turn to 0 and the loop goes on from 0 to turn, so the direction does
 * not change. The loop closes without a jump if the drawing looks the same after turn degrees.
 * That is why turn goes with the count given to beams: 9 with 40, 12 with 30, 7 with 51.4. Change
 * both together.
 */
const turning = (art: string, size: number, turn: number, y = 0): Part => ({
  art, comes: [[0, { alpha: 0, y, size: size * 0.3, turn: -turn }, EASE_OUT], [1, { alpha: 1, size, turn: 0 }]],
  stays: [[0, { alpha: 1, y, size, turn: 0 }, LINE], [1, { alpha: 1, turn }]],
});

/** Turns for ever behind the cards. */
const circle = (pen: Pen): Part[] => [
  { art: pen.halo(0, 0, SOFT, '#6a5ae0', 0.75), comes: [[0, { alpha: 0, size: 2 }, EASE_OUT], [1, { alpha: 1, size: 8 }]], stays: [[0, { alpha: 1, size: 8 }, SMOOTH], [0.5, { size: 8.8 }, SMOOTH], [1, { size: 8 }]] },
  glowing(turning(beams(pen, 130, '#8f7cff', 9), 4.2, 40)), glowing(turning(seal(pen, 300, '#6f5cf0', '#cfc4ff'), 1.16, 45)),
  ...specks(16, (i) => pen.spark(0, 0, 8 + (i % 3) * 6, i % 3 ? '#d8ccff' : '#ffe9a8'), 560, -620, 680).map(glowing),
];

/** The light along the edge of a card, and what rises from it. */
const living = (tone: Colour, rich: boolean) => (pen: Pen): Part[] => {
  const edge = pen.stroke(card(3), tone, 20, 0.2) + pen.stroke(card(2), tone, 11, 0.4) + pen.stroke(card(1), lit(tone, 0.6), 4);
  // Keeps a part unseen during the entrance, so that its light begins with stays.
  const still: Way = [[0, { alpha: 0 }], [1, { alpha: 0 }]];
  const runner = (shift: number): Part => ({
    art: pen.halo(0, 0, 34, lit(tone, 0.5), 1) + pen.spark(0, 0, 16), comes: still,
    stays: range(5).map((k) => {
      // Five frames visit four corners, and the fifth is the first again, which closes the loop.
      // Shifts 0 and 2 put the two runners on opposite corners. Each side takes a quarter of the
      // time, so a light moves faster along the 286 of the height than along the 164 of the width.
      const [x, y] = ([[-1, -1], [1, -1], [1, 1], [-1, 1]] as const)[(k + shift) % 4]!;
      return [k / 4, { alpha: 1, x: x * WIDTH / 2, y: y * HEIGHT / 2, size: 1 }, LINE] as const;
    }),
  });
  // The first and last frames are equal, so the glow swells and sinks without a seam.
  const breathing: Part = { art: edge, comes: still, stays: [[0, { alpha: 0.55 }, SMOOTH], [0.5, { alpha: 1 }, SMOOTH], [1, { alpha: 0.55 }]] };
  return [
    breathing, ...(rich ? [runner(0), runner(2)] : []),
    ...specks(rich ? 9 : 5, (i) => pen.spark(0, 0, 6 + (i % 3) * 4, lit(tone, 0.6)), HEIGHT / 2 - 10, -HEIGHT / 2 - 24, WIDTH * 0.96),
  ].map(glowing);
};

/** A card turns over: its shape flies off as light. */
const appearing = (tone: Colour, power: number) => (pen: Pen): Part[] => [
  { art: pen.flat(card(), WHITE), comes: [[0, { alpha: 1, size: 1 }, EASE_OUT], [0.5, { alpha: 0, size: 1.02 }], [1, { alpha: 0 }]] },
  glowing({ art: pen.stroke(card(), tone, 22, 0.35) + pen.stroke(card(), lit(tone, 0.6), 8), comes: [[0, { alpha: 1, size: 1 }, EASE_OUT], [0.8, { alpha: 0, size: 1 + 0.28 * power }], [1, { alpha: 0 }]] }),
  bursting(beams(pen, 130, tone, 14), 0.5, 1.1 + power * 0.7, 0, 0.9, 30), bursting(pen.halo(0, 0, SOFT, tone, 0.9), 1, 2.4 + power, 0, 0.8),
  ...range(8 + power * 4).map((i): Part => {
    // power, from 0 to 2, sets how rich the burst is: 8, 12 or 16 pieces, which also fly further.
    // For i = 1 and power 0, far is 1.3 + 7/60, about 1.42.
    const a = (i / (8 + power * 4)) * 2 * Math.PI, far = 1.3 + ((i * 37) % 30) / 60 + power * 0.15;
    // The pieces start on an oval of 50 by 90 and fly out on one of 100 by 160 times far, higher
    // than wide like the card. The added 20 lets them sink a little.
    return glowing({ art: i % 2 ? pen.spark(0, 0, 16, lit(tone, 0.7)) : pen.flat(star(0, 0, 8, 0.5, 5), lit(tone, 0.3)), comes: [[0, { alpha: 1, x: Math.cos(a) * 50, y: Math.sin(a) * 90, size: 0.6, turn: 0 }, EASE_OUT], [1, { alpha: 0, x: Math.cos(a) * 100 * far, y: Math.sin(a) * 160 * far + 20, size: 1.1, turn: 160 }]] });
  }),
];

/** Before a golden card turns, all light of the room runs into it. */
const gathering = (pen: Pen): Part[] => [
  glowing({ art: pen.stroke(card(4), GOLD, 26, 0.4) + pen.stroke(card(2), '#fff2b8', 9), comes: [[0, { alpha: 0, size: 1.3 }, EASE_OUT], [0.4, { alpha: 0.8, size: 1 }, SMOOTH], [0.6, { alpha: 0.5 }, EASE_IN], [1, { alpha: 1, size: 1.04 }]] }),
  glowing({ art: pen.halo(0, 0, SOFT, GOLD, 1), comes: [[0, { alpha: 0, size: 5 }, EASE_IN], [0.8, { alpha: 0.9, size: 2 }], [1, { alpha: 1, size: 3.4 }]] }),
  ...range(4).map((i): Part => {
    const crack = ['M-10 0L6 -34L-4 -52L14 -96', 'M10 4L-12 40L2 60L-18 104', 'M4 0L34 14L40 -6L74 8', 'M-4 0L-36 -12L-44 10L-76 -4'][i]!;
    // The cracks open one after another: the first from 0.3 to 0.4, the last from 0.66 to 0.76.
    // All stay lit to the end.
    return glowing({ art: pen.stroke(crack, GOLD, 12, 0.5) + pen.stroke(crack, WHITE, 4), comes: [[0, { alpha: 0, size: 0.4 }], [0.3 + i * 0.12, { alpha: 0, size: 0.5 }, EASE_OUT], [0.4 + i * 0.12, { alpha: 1, size: 1 }], [1, { alpha: 1 }]] });
  }),
  ...range(14).map((i): Part => {
    const a = (i / 14) * 2 * Math.PI + 0.2, begin = (i % 5) * 0.09;
    // Five starting times from 0 to 0.36 keep the sparks from running in together. Each needs 0.5
    // to reach the middle, so the last arrives at 0.86, before the scene ends.
    return glowing({ art: pen.spark(0, 0, 18, '#fff2b8'), comes: [[0, { alpha: 0, x: Math.cos(a) * 230, y: Math.sin(a) * 270, size: 1.2 }], [begin, { alpha: 0, x: Math.cos(a) * 230, y: Math.sin(a) * 270, size: 1.2 }, EASE_IN], [begin + 0.12, { alpha: 1 }, EASE_IN], [begin + 0.5, { alpha: 0, x: 0, y: 0, size: 0.3 }], [1, { alpha: 0 }]] });
  }),
];

/** Words of gold about their middle. */
function golden(text: string, size: number) {
  // A pen of its own, seeded with the text, so the same words do not depend on what the scene's
  // pen has drawn before. The svg is then placed with its middle on 0, 0, which lets the words
  // scale about their centre.
  const pen = new Pen(new Dice(text)), { width, height, drawing } = drawWords(pen, text, size);
  return embed(pen.svg(width, height, drawing), [-width / 2, -height / 2, width, height], 2, true);
}

const title = (pen: Pen): Part[] => {
  // side is 1 or -1 and mirrors the whole wing. Its three feathers grow shorter downwards, with
  // tips at 104, 80 and 56, and are turned by -10, -1 and 8 degrees.
  const wing = (side: number) => pen.at(side * 148, 4, range(3).map((i) => pen.at(0, i * 13 - 10, pen.solid(`M0 -5Q${side * 50} -18 ${side * (104 - i * 24)} -12Q${side * 58} 8 0 8Z`, i % 2 ? '#ffe9b0' : '#f6c04a', { line: 2.4, edge: 2 }), side * (i * 9 - 10))).join(''));
  // The wings start 90 nearer to the middle and slide outwards. The words follow them in the list,
  // to lie over their inner ends. The step of 0.785 is close to an eighth of a circle, so the
  // eight sparks spread evenly on a flat oval.
  return [
    glowing({ art: pen.at(0, 0, pen.halo(0, 0, SOFT, GOLD, 1), 0, [1, 0.3]), comes: [[0, { alpha: 0, size: 1 }, EASE_OUT], [0.4, { alpha: 1, size: 6 }, SMOOTH], [1, { alpha: 0.7, size: 5 }]] }),
    { art: wing(1), comes: [[0, { alpha: 0, x: -90, wide: 0.3 }], [0.3, { alpha: 0, x: -90, wide: 0.3 }, PAST], [0.75, { alpha: 1, x: 0, size: 1 }], [1, { alpha: 1 }]] },
    { art: wing(-1), comes: [[0, { alpha: 0, x: 90, wide: 0.3 }], [0.3, { alpha: 0, x: 90, wide: 0.3 }, PAST], [0.75, { alpha: 1, x: 0, size: 1 }], [1, { alpha: 1 }]] },
    { art: golden('召唤结果', 54), comes: [[0, { alpha: 0, size: 2.4 }, EASE_IN], [0.3, { alpha: 1, size: 0.92 }, SMOOTH], [0.5, { size: 1.04 }, SMOOTH], [0.7, { size: 1 }], [1, { alpha: 1 }]] },
    ...range(8).map((i): Part => glowing({ art: pen.spark(0, 0, 17), comes: [[0, { alpha: 0 }], [0.28, { alpha: 0, x: 0, y: 0, size: 0.4 }, EASE_OUT], [0.36, { alpha: 1 }, EASE_OUT], [0.95, { alpha: 0, x: Math.cos(i * 0.785) * 260, y: Math.sin(i * 0.785) * 70, size: 1.3, turn: 120 }], [1, { alpha: 0 }]] })),
  ];
};

/** Behind a hero who presents himself. */
const halo = (pen: Pen): Part[] => [
  glowing(turning(beams(pen, 130, '#ffe2a0', 12), 5.4, 30)), glowing(turning(beams(pen, 110, '#ffd0f0', 7), 4.6, -51.4)),
  glowing(turning(seal(pen, 230, '#d89a3c', '#fff0c0'), 1.3, 45)),
];

/**
 * Two rings with different starts, 0.05 and 0.2, make the light seem to break out twice.
 */
const blaze = (pen: Pen): Part[] => [
  bursting(beams(pen, 130, GOLD, 18), 0.5, 8, 0, 1, 24), bursting(pen.halo(0, 0, SOFT, '#fff2b8', 1), 2, 14, 0, 0.8),
  bursting(ring(pen, 100, GOLD), 0.4, 6, 0.05, 0.6), bursting(ring(pen, 100, '#ffe9a8'), 0.3, 4.4, 0.2, 0.85),
];

const shower = (tone: Colour) => (pen: Pen): Part[] =>
  range(26).map((i): Part => {
    // The remainder spreads the sparks over a width of 680, from -340 on, with no place used
    // twice. Seven starting times, up to 0.36, turn one burst into a steady rise.
    const x = ((i * 53) % 100 / 100 - 0.5) * 680, begin = (i % 7) * 0.06, size = 0.7 + (i % 4) * 0.3;
    // Sparks leave close together, at 0.3 of their final x, and fan out on the way up, where y
    // falls from 260 to between -420 and -121.
    return glowing({
      art: i % 3 ? pen.spark(0, 0, 20, lit(tone, 0.6)) : pen.halo(0, 0, 16, tone, 1),
      comes: [[0, { alpha: 0, x: x * 0.3, y: 260, size }], [begin, { alpha: 0, x: x * 0.3, y: 260, size, turn: 0 }, EASE_OUT], [begin + 0.1, { alpha: 1 }, EASE_OUT], [Math.min(1, begin + 0.6), { alpha: 0, x, y: -420 + (i * 97) % 300, size: size * 0.5, turn: i % 2 ? 180 : -180 }]],
    });
  });

/** What only the best are called. */
const legend = (pen: Pen): Part[] => {
  const plate = pen.solid('M-78 0L-56 -34H56L78 0L56 34H-56Z', '#7a2a5c', { line: 4, ink: '#4a1c10', edge: 4, paint: pen.blend(90, '#c8487c', '#6a2460') }) + pen.stroke('M-70 0L-51 -28H51L70 0L51 28H-51Z', GOLD, 4) + pen.gem(-78, 0, 11, GOLD, { sides: 6, line: 2 }) + pen.gem(78, 0, 11, GOLD, { sides: 6, line: 2 });
  // Plate and words share this motion, and stays as well, so they move as one piece. They strike
  // at 0.25, the moment the beams below break out; a change of that time has to be made in both
  // places.
  const lands: Way = [[0, { alpha: 0, size: 3.4, turn: -14 }, EASE_IN], [0.25, { alpha: 1, size: 0.9, turn: 0 }, SMOOTH], [0.4, { size: 1.08 }, SMOOTH], [0.55, { size: 1 }], [1, { alpha: 1 }]];
  const stays: Way = [[0, { alpha: 1, size: 1 }, SMOOTH], [0.5, { size: 1.04 }, SMOOTH], [1, { size: 1 }]];
  // The beams get a stays with alpha 0, so the burst is not seen again while the plate goes on
  // breathing. The last spark shines first at the upper left and then at the lower right; it
  // changes place between 0.28 and 0.5, while its alpha is 0.
  return [
    { ...bursting(beams(pen, 110, GOLD), 0.4, 2, 0.25, 0.9, 20), stays: [[0, { alpha: 0 }], [1, { alpha: 0 }]] },
    glowing({ art: pen.at(0, 0, pen.halo(0, 0, SOFT, GOLD, 1), 0, [1, 0.6]), comes: [[0, { alpha: 0 }], [0.24, { alpha: 0, size: 1 }, EASE_OUT], [0.4, { alpha: 1, size: 2.4 }], [1, { alpha: 0.6, size: 2 }]], stays: [[0, { alpha: 0.6, size: 2 }, SMOOTH], [0.5, { alpha: 1, size: 2.2 }, SMOOTH], [1, { alpha: 0.6, size: 2 }]] }),
    { art: plate, comes: lands, stays }, { art: golden('传说', 46), comes: lands, stays },
    glowing({ art: pen.spark(0, 0, 24), comes: [[0, { alpha: 0 }], [1, { alpha: 0 }]], stays: [[0, { alpha: 0, x: -64, y: -26, size: 0.4, turn: 0 }, SMOOTH], [0.12, { alpha: 1, size: 1.2, turn: 60 }, SMOOTH], [0.28, { alpha: 0, size: 0.4, turn: 120 }], [0.5, { alpha: 0, x: 62, y: 24 }, SMOOTH], [0.62, { alpha: 1, size: 1.2 }, SMOOTH], [0.78, { alpha: 0, size: 0.4 }], [1, { alpha: 0 }]] }),
  ];
};

/** Light runs over something that wide. */
const gleam = (width: number, height: number, tone: Colour) => (pen: Pen): Part[] => {
  // The corner is a third of the height, so flat and tall shapes are both rounded in proportion: a
  // height of 78 gives 26.
  const frame = box(-width / 2, -height / 2, width, height, height / 3);
  const still: Way = [[0, { alpha: 0 }], [1, { alpha: 0 }]];
  // The sparks light up in turn, 0.2 apart, on the upper and lower edge by turns. At a width of
  // 236 they stand at -106.2, -35.4, 35.4 and 106.2. The last is out at 0.9, so the loop ends with
  // none of them lit.
  return [
    { art: pen.stroke(frame, tone, 14, 0.25) + pen.stroke(frame, lit(tone, 0.6), 4), comes: still, stays: [[0, { alpha: 0.1, size: 1 }, SMOOTH], [0.5, { alpha: 0.9, size: 1.01 }, SMOOTH], [1, { alpha: 0.1, size: 1 }]] } as Part,
    ...range(4).map((i): Part => ({
      art: pen.spark(0, 0, 13, lit(tone, 0.7)), comes: still,
      stays: [[0, { alpha: 0, x: (i - 1.5) * width * 0.3, y: (i % 2 ? 1 : -1) * height * 0.5, size: 0.3 }], [i * 0.2, { alpha: 0, size: 0.3, turn: 0 }, SMOOTH], [i * 0.2 + 0.14, { alpha: 1, size: 1 }, SMOOTH], [i * 0.2 + 0.3, { alpha: 0, size: 0.3, turn: 90 }], [1, { alpha: 0 }]],
    })),
  ].map(glowing);
};

/** Of ten stars, four more are seen to fall. */
const companions: readonly (readonly [from: readonly [number, number], to: readonly [number, number]])[] = [
  [[-420, -760], [-230, 40]], [[520, -560], [240, 120]], [[-560, -480], [-120, 260]], [[330, -860], [120, -220]],
];

/**
 * Makes one entry for each tone, with the tone's word worked into the key, such as
 * chouka3_liuxing1_lan. A new tone in TONES thus adds a scene to both families that use this.
 */
const inTone = (name: (tone: string) => string, draw: (tone: Colour) => (pen: Pen) => Part[]) =>
  Object.fromEntries(Object.entries(TONES).map(([word, tone]) => [name(word), draw(tone)]));

/**
 * The entries are functions, so a scene is drawn when it is asked for and not when the module
 * loads. Several names may share one function. The four companions become chouka3_liuxing2 to 5,
 * each starting 0.07 after the one before.
 */
const scenes: Readonly<Record<string, (pen: Pen) => Part[]>> = {
  chouka1: calling, chouka2_yun: clouds, chouka2_guangzhu: column, chouka3_bg: sky,
  ...inTone((tone) => `chouka3_liuxing1_${tone}`, (tone) => (pen) => [falling(pen, tone, [430, -900], [0, 0], 0.16, 0.48, 1.7)]),
  ...inTone((tone) => `chouka2_liuxing_${tone}`, (tone) => (pen) => landing(pen, tone)),
  ...Object.fromEntries(companions.map(([from, to], i) => [`chouka3_liuxing${i + 2}`, (pen: Pen) => [falling(pen, '#8f9cff', from, to, 0.1 + i * 0.07, 0.4 + i * 0.05, 0.9)]])),
  zhenfabeijing: circle, zhaohuanjieguo: title, tianmingliucheng_beijing: circle, tianmingliucheng_qianjing: blaze,
  lan_xunhuan: living(TONES.lan, false), zi_xunhuan: living(TONES.zi, false), jin_xunhuan: living(TONES.jin, true),
  lan_chuxian: appearing(TONES.lan, 0), zi_chuxian: appearing(TONES.zi, 1), jin_chuxian2: appearing(TONES.jin, 2), jin_chuxian1: gathering,
  zhanshibeijing: halo, beiguang: blaze, renwulizi: shower(TONES.jin), renwulizi_zi: shower(TONES.zi), xiyoudu: legend,
  xianshizhaohuan1: circle, xianshizhaohuan2: halo,
  xianshizhaohuan3: (pen) => specks(14, (i) => pen.spark(0, 0, 9 + (i % 3) * 6, '#ffe9a8'), 300, -420, 640).map(glowing),
  xianshizh1_back1: sky, xianshizh1_back2: column,
  // The star reaches 0, 0 at 0.48, exactly when and where landing begins its bursts. If one of the
  // two times changes, the other has to follow.
  xianshizh1_fore: (pen) => [falling(pen, TONES.jin, [430, -900], [0, 0], 0.16, 0.48, 1.7), ...landing(pen, TONES.jin)],
  anniutishi: gleam(236, 78, '#ffe27a'), zhtx_jifenzhaohuandabiao: gleam(300, 34, '#7fe0ff'),
};

/**
 * hasOwn keeps names that every object inherits, such as toString, from counting as scenes.
 */
export const isSummons = (name: string): boolean => Object.hasOwn(scenes, name);

/** What is seen while heroes are called, and when they come. */
export const summons = (name: string, times?: Times): Figure => staged(name, scenes[name]!, times, 1.25);
