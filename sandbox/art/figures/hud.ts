/*
 * Draws the moving ornaments around a battle: card fire, casting flashes, slot light, banners and
 * crossed swords. Each drawing returns pieces, a piece being its art and its way, a list of beats
 * timed from 0 to 1 of an action. hudBody gives each piece a bone and a slot of the same name and
 * stretches its way over the frames of every action asked for. Later pieces are slotted after
 * earlier ones, so their order is their layering.
 */
import { EASE_IN, EASE_OUT, LINE, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { type Colour, dim, lit } from '../colours';
import { box, oval, type Pen, range, star } from '../Pen';
import type { Piece } from './ways';
import { type Beat, Figure, type Times } from './Figure';

type Draw = (pen: Pen) => Piece[];


/** Pieces that rise one after the other, for ever. */
const rising = (count: number, art: (i: number) => string, from: number, to: number, width: number): Piece[] =>
  range(count).map((i) => {
    // Scatter without chance, so each build gives the same picture: the first piece is at -0.3 of
    // the width, the second at 0.23. Starts are spread below 0.6 and a rise takes 0.39, so even
    // the last piece fades out before 1. With nine pieces the last begins at 0.533 and is gone by
    // 0.923.
    const x = ((i * 53 + 20) % 100 / 100 - 0.5) * width, begin = (i / count) * 0.6;
    return {
      art: art(i), way: [
        [0, { alpha: 0, x, y: from }], [begin, { alpha: 0, x, y: from, size: 0.5 }, LINE], [begin + 0.1, { alpha: 1, size: 1 }, LINE],
        [begin + 0.25, { alpha: 0.9 }, LINE], [begin + 0.39, { alpha: 0, x: x * 1.1, y: to, size: 0.5 }],
      ],
    };
  });

/**
 * Three drops inside each other, from outer to heart. They reach from y -30 down to 22 around the
 * zero point, so a caller that wants the flame to stand on its foot must shift it.
 */
const flame = (pen: Pen, outer: Colour, inner: Colour, heart: Colour) =>
  pen.flat('M0 -30C4 -18 17 -12 16 4C15 17 7 22 0 22C-8 22 -16 16 -16 4C-16 -4 -10 -7 -9 -16C-4 -12 -2 -20 0 -30Z', outer) +
    pen.flat('M0 -16C3 -8 11 -4 10 6C9 15 4 18 0 18C-6 18 -10 13 -10 6C-10 0 -5 -4 0 -16Z', inner) + pen.flat('M0 -3C4 2 6 5 5 10C4 15 -4 15 -5 10C-6 5 -3 2 0 -3Z', heart);

/** A card is 120 by 150; the fire of a full one stands at its lower end, where its zero point is. */
const rageFull: Draw = (pen) => {
  // One outline at a chosen width and opacity. Stacking it from wide and faint to thin and bright
  // makes a soft glow.
  const rim = (width: number, colour: Colour, see: number) => pen.stroke(box(-58, -104, 116, 146, 14), colour, width, see);
  const tongue = (i: number): Piece => {
    // Seven tongues, 16 apart from -48 to 48, each with its own rhythm worked out from i and k.
    // The flame is lifted by 20, so its foot lies near the zero point and a change of height grows
    // upwards. The tilt is 0 at the first and last beat, as k % 4 is 0 there.
    const x = -48 + i * 16, beats = range(5).map((k) => [k / 4, { x, y: 48, high: k === 4 ? 0.7 + (i % 3) * 0.25 : 0.7 + ((i * 2 + k * 3) % 5) * 0.17, size: 0.56, turn: ((i + k) % 3 - 1) * (k % 4 ? 7 : 0) }, SMOOTH] as const);
    return { art: pen.at(0, -20, flame(pen, '#ff7a1e', '#ffb52e', '#fff3b0')), way: beats };
  };
  return [
    { art: rim(18, '#ff9a2a', 0.16) + rim(12, '#ffb43a', 0.3) + rim(6, '#ffd65a', 0.9) + rim(2.4, '#fffbe0', 1), way: [[0, { alpha: 0.65 }, SMOOTH], [0.5, { alpha: 1 }, SMOOTH], [1, { alpha: 0.65 }]] },
    ...range(7).map(tongue),
    ...rising(9, (i) => (i % 2 ? pen.flat(oval(0, 0, 3), '#ffe27a') : pen.spark(0, 0, 8, '#fff6cc')), 30, -96, 112),
  ];
};

/** What flies out behind a card whose hero casts. */
const castBack: Draw = (pen) => {
  // Fourteen wedges, one every 360 / 14 degrees. A colour written as tone/opacity fades here from
  // 0.95 to nothing at the outer end.
  const rays = range(14).map((i) => pen.at(0, 0, pen.flat(`M0 0L-11 -150L11 -150Z`, pen.blend(-90, '#ffcf52/0.95', '#ff9a2a/0')), (i * 360) / 14)).join('');
  // Bursts to 85% of its final size in the first quarter, then creeps to the rest while fading.
  // Rays with a turn of 26 have turned 10.4 by then.
  const grow = (art: string, to: number, turn = 0): Piece => ({
    art, way: [[0, { alpha: 0, size: 0.3, y: 35 }, EASE_OUT], [0.25, { alpha: 1, size: to * 0.85, turn: turn * 0.4 }, LINE], [1, { alpha: 0, size: to, turn }]],
  });
  return [grow(pen.halo(0, 0, 130, '#ffb03a', 1), 1.1), grow(rays, 1, 26), grow(pen.stroke(oval(0, 0, 84), '#fff0b0', 7), 1.5)];
};

/** The same in front of the card. */
const castFront: Draw = (pen) => [
  { art: pen.flat(box(-60, -75, 120, 150, 14), '#ffffff'), way: [[0, { alpha: 0, y: 35 }, EASE_OUT], [0.1, { alpha: 0.95 }, EASE_OUT], [0.45, { alpha: 0 }]] },
  { art: pen.flat('M-66 0L66 -26L66 2L-66 28Z', pen.blend(0, '#ffffff/0', '#fff6cc', '#ffffff/0')), way: [[0.05, { alpha: 0, y: 110, wide: 0.6 }, EASE_OUT], [0.2, { alpha: 1 }], [0.6, { alpha: 0, y: -50, wide: 1.2 }]] },
  ...range(12).map((i): Piece => {
    // The angles are even; the reach varies between 78 and 117, so the burst has no hard ring: 78
    // for the first piece, 109 for the second. Every third piece is a star, the rest are sparks.
    const a = (i / 12) * Math.PI * 2 + 0.2, far = 78 + (i * 31) % 40;
    return {
      art: i % 3 ? pen.spark(0, 0, 12, '#fff3b0') : pen.flat(star(0, 0, 9, 0.5, 5), '#ffc93c'),
      way: [[0.08, { alpha: 0, x: 0, y: 35, size: 0.4 }, EASE_OUT], [0.25, { alpha: 1, x: Math.cos(a) * far * 0.6, y: 35 + Math.sin(a) * far * 0.7, size: 1.2 }], [1, { alpha: 0, x: Math.cos(a) * far, y: 45 + Math.sin(a) * far * 1.2, size: 0.3, turn: 140 }]],
    };
  }),
];

/**
 * Halo and flame end on the values they began with, so the fire can repeat without a jerk.
 */
const soulFire: Draw = (pen) => [
  { art: pen.halo(0, 4, 26, '#4fc8ff', 0.8), way: [[0, { size: 1 }, SMOOTH], [0.5, { size: 1.15 }, SMOOTH], [1, { size: 1 }]] },
  { art: flame(pen, '#2f86e8', '#6fd6ff', '#f0fdff'), way: [[0, { high: 1 }, SMOOTH], [0.25, { high: 1.1, turn: 4 }, SMOOTH], [0.5, { high: 0.94 }, SMOOTH], [0.75, { high: 1.08, turn: -4 }, SMOOTH], [1, { high: 1, turn: 0 }]] },
  ...rising(4, () => pen.flat(oval(0, 0, 2), '#c8f4ff'), 6, -32, 22),
];

/** Light around the slot of a spirit that has cast. */
const slotLight: Draw = (pen) => {
  // A third of a circle of radius 29 with a bright dot at its start: -14.5, 25.1 is the point at
  // 120 degrees.
  const arc = (turn: number) => pen.at(0, 0, pen.stroke('M29 0A29 29 0 0 1 -14.5 25.1', '#8fe6ff', 4.5, 0.9) + pen.flat(oval(29, 0, 3.6), '#ffffff'), turn);
  return [
    { art: pen.stroke(box(-24, -24, 48, 48, 11), '#bff2ff', 3.4) + pen.stroke(box(-24, -24, 48, 48, 11), '#4fc8ff', 9, 0.35), way: [[0, { alpha: 1 }, SMOOTH], [0.5, { alpha: 0.55 }, SMOOTH], [1, { alpha: 1 }]] },
    { art: arc(0) + arc(180), way: [[0, { turn: 0 }, LINE], [1, { turn: 360 }]] },
  ];
};

/** The ground of a spirit's banner: a stroke of colour that shoots in, and fades towards the field. */
const banner = (colour: Colour): Draw => (pen) => {
  // Six speed lines, 16 apart, with start and length varied by remainder: the second begins at
  // -133 and is 191 long.
  const lines = range(6).map((i) => pen.flat(box(-200 + (i * 67) % 150, -44 + i * 16, 150 + (i * 41) % 90, 2.4, 1.2), '#ffffff', 0.32)).join('');
  const shape = 'M-210 -52H120L206 -38L150 -6L210 14L130 30L166 50L60 54H-210Z';
  const ground = pen.flat(shape, pen.blend(0, `${dim(colour, 0.5)}/0.96`, `${colour}/0.92/0.55`, `${lit(colour, 0.3)}/0.25`)) +
    pen.stroke('M-210 -52H120M-210 54H60', lit(colour, 0.6), 3, 0.9) + lines;
  // A streak crosses from -240 to 220 in a fifth of the action. The latest one starts at 0.6 and
  // so is gone by 0.8.
  const dash = (y: number, begin: number): Piece => ({
    art: pen.flat('M-70 0Q0 -5 70 0Q0 5 -70 0Z', '#ffffff', 0.85),
    way: [[0, { alpha: 0 }], [begin, { alpha: 0, x: -240, y }, LINE], [begin + 0.05, { alpha: 1 }, LINE], [begin + 0.2, { alpha: 0, x: 220, y }]],
  });
  return [
    { art: ground, way: [[0, { x: -120, alpha: 0 }, EASE_OUT], [0.09, { x: 0, alpha: 1 }, LINE], [1, { x: 8, alpha: 1 }]] },
    { art: pen.halo(-126, 0, 92, lit(colour, 0.5), 0.9), way: [[0, { alpha: 0, size: 0.4 }, EASE_OUT], [0.14, { alpha: 1, size: 1.1 }, SMOOTH], [0.55, { size: 0.95 }, SMOOTH], [1, { size: 1.08 }]] },
    dash(-30, 0.08), dash(24, 0.2), dash(-6, 0.42), dash(38, 0.6),
  ];
};

/** Two swords that meet: somebody is fighting. */
const fighting: Draw = (pen) => {
  const sword = pen.solid('M-5 20L-5 -34L0 -44L5 -34L5 20Z', '#dfe9f6', { line: 2.4, edge: 2 }) + pen.solid(box(-14, 18, 28, 7, 3), '#f2b440', { line: 2.4, edge: 1.6 }) + pen.tube('M0 27V38', '#8a4a2a', 6, 2.2);
  // side is -1 or 1 and mirrors both place and turn. The blades are closest at 0.3; the flash
  // starts at 0.28 and peaks at 0.36, so it seems to come from the blow.
  const swing = (side: number): Piece => ({
    art: sword, way: [[0, { x: side * 13, y: 2, turn: side * 62 }, EASE_IN], [0.3, { x: side * 5, turn: side * 40 }, EASE_OUT], [0.5, { x: side * 7, turn: side * 46 }, SMOOTH], [1, { x: side * 13, turn: side * 62 }]],
  });
  return [
    swing(-1), swing(1),
    { art: pen.flat(star(0, 0, 22, 0.4, 8), '#ffe27a') + pen.flat(star(0, 0, 12, 0.5, 8), '#ffffff'), way: [[0, { alpha: 0, y: -16, size: 0.2 }], [0.28, { alpha: 0, size: 0.2 }, EASE_OUT], [0.36, { alpha: 1, size: 1.1 }, EASE_OUT], [0.62, { alpha: 0, size: 1.5, turn: 40 }]] },
  ];
};

/**
 * The keys are the names that hudBody is asked for, and isOfHud checks against the same table, so
 * a new ornament needs just an entry here.
 */
const drawings: Readonly<Record<string, Draw>> = {
  kapainuqi_nuqi: rageFull,
  kapainuqi_keshifang: castFront,
  kapainuqi_keshifangbeibu: castBack,
  cwzd_huo: soulFire,
  cwzd_quan: slotLight,
  dibanlanse: banner('#3f78d8'),
  dibanzise: banner('#9a50d8'),
  dibanchengse: banner('#ee8a2c'),
  zhandouzhong: fighting,
};

export const isOfHud = (name: string): boolean => Object.hasOwn(drawings, name);

/** What moves around the field of a battle. */
export function hudBody(name: string, times: Times = {}): Figure {
  // The name must be one that isOfHud accepts: the lookup is not checked again. With empty times
  // the pieces are placed but no action is made.
  const figure = new Figure(name, [160, 160]), pieces = drawings[name]!(figure.pen);
  pieces.forEach(({ art }, i) => {
    figure.bone(`piece${i}`, 'root', 0, 0);
    figure.slot(`piece${i}`, `piece${i}`, art);
  });
  for (const [action, time] of Object.entries(times)) {
    // A beat at 0.25 of an action of 60 frames falls on frame 15. Beats without an easing get
    // SMOOTH.
    figure.act(action, time, pieces.flatMap(({ way }, i) => way.map(([at, { size, wide = 1, high = 1, ...rest }, how = SMOOTH]): Beat => {
      // size scales both axes, wide and high one each, and they multiply: size 0.56 with high 0.7
      // gives 0.56 by 0.392. A beat that names none of the three writes no scale at all.
      const scale = size === undefined && wide === 1 && high === 1 ? {} : { scaleX: (size ?? 1) * wide, scaleY: (size ?? 1) * high };
      return [at * time.duration, { [`piece${i}`]: { ...rest, ...scale } }, how];
    })));
  }
  return figure;
}
