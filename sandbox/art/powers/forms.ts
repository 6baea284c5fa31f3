/*
 * Turns a camp's drawings into short animations, one form for each way of acting. A form takes
 * marks from a Power, then returns pieces, each an art with a way of keyframes whose times run
 * from 0 to 1 over the form's frames. The helpers at the top hold the common movements, and the
 * forms differ in how many of these they start, where and when. The size picks from lists of three
 * throughout, so a further size would need an entry in each of them.
 */
import { EASE_IN, EASE_OUT, LINE, PAST, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { flash, type Piece, spray, stream } from '../figures/ways';
import { type Pen, range, star } from '../Pen';
import type { Power } from './Power';

/** Of a common attack, a skill, a rage skill. */
export type Size = 0 | 1 | 2;

/**
 * What a form must offer: a length for each size, and the pieces to be moved in that time.
 */
export interface Form {
  /** How long it takes in each size, in frames. */
  frames: readonly [number, number, number];
  /**
   * A form may leave out the size, as hit and throw do; it then draws the same pieces for all
   * three.
   */
  draw(pen: Pen, power: Power, size: Size): Piece[];
}

/**
 * A bigger attack gets more time, not faster strokes: 0.1 of the way is about 2 frames at size 0
 * and nearly 7 at size 2.
 */
const CAST = [21, 39, 66] as const;
/** How far below the middle the ground lies: each size is shown in a scale of its own. */
const FLOOR = [62, 52, 38] as const;
const glow = (pen: Pen, { colour }: Power, radius: number, begin: number, end: number) => flash(pen.halo(0, 0, radius, colour, 0.85), 0.5, 1.2, begin, end);
/**
 * The white star has nine points like the coloured one, so it sits inside as a bright heart.
 */
const clash = (pen: Pen, { colour }: Power) => pen.flat(star(0, 0, 44, 0.42, 9), colour) + pen.flat(star(0, 0, 28, 0.45, 9), '#ffffff');

/** A piece that shoots out of the ground and sinks back. */
const grow = (art: string, x: number, y: number, size: number, begin: number, end: number, turn = 0): Piece => ({
  art,
  way: [
    [begin, { alpha: 0, x: x * 0.8, y, size: size * 0.3, high: 0.2, turn }, PAST],
    [begin + 0.12, { alpha: 1, x, size, high: 1 }, SMOOTH],
    [begin + (end - begin) * 0.55, { alpha: 1, size: size * 1.05, high: 1 }, EASE_IN],
    [end, { alpha: 0, size: size * 0.9, high: 0.3 }],
  ],
});

/** What lies on the ground from one time to another. */
const lie = (art: string, y: number, size: number, begin: number, end: number): Piece => ({
  art,
  way: [[begin, { alpha: 0, y, size: size * 0.3 }, EASE_OUT], [begin + 0.14, { alpha: 0.8, size }, LINE], [end - 0.12, { alpha: 0.8, size: size * 1.06 }], [end, { alpha: 0, size: size * 1.15 }]],
});

/** A door in the air, seen from below. */
const gate = (art: string, size: number): Piece => ({
  art: `<g transform="scale(1 0.34)">${art}</g>`,
  way: [[0, { alpha: 0, y: -104, size: size * 0.2 }, PAST], [0.14, { alpha: 1, size }, SMOOTH], [0.66, { alpha: 1, size: size * 1.08 }, EASE_IN], [0.82, { alpha: 0, size: size * 0.4 }]],
});

/**
 * The blade sweeps from 40 degrees before its turn to 14 past it and is gone 0.34 after it begins.
 * A start later than 0.66 would therefore run past the end. A flip of -1 mirrors the stroke top to
 * bottom, for the way back.
 */
const swing = (art: string, turn: number, size: number, begin: number, flip = 1): Piece => ({
  art,
  way: [
    [begin, { alpha: 0, size: size * 0.4, wide: 0.3, high: flip, turn: turn - 40 }, EASE_OUT],
    [begin + 0.1, { alpha: 1, size, wide: 1, high: flip, turn }, LINE],
    [begin + 0.2, { alpha: 1, size: size * 1.06, high: flip, turn: turn + 6 }, EASE_IN],
    [begin + 0.34, { alpha: 0, size: size * 1.16, wide: 1.2, high: flip * 0.5, turn: turn + 14 }],
  ],
});

/** What helpers, guards, fighters and mages do, and what becomes of those whom they reach. */
export const forms = {
  hit: {
    frames: [18, 18, 18],
    // One number serves as place and lean: -58 puts a mass at x -34.8, leaning by -46.4 degrees.
    // The third, almost upright, is the largest and starts last, at 0.1.
    draw(pen, power) {
      const [mass, bit] = [power.mass(pen), power.bit(pen)];
      return [
        glow(pen, power, 80, 0, 0.9), ...[-58, 54, -4].map((turn, i) => grow(mass, turn * 0.6, 72, i === 2 ? 0.9 : 0.7, i * 0.05, 0.9, turn * 0.8)),
        flash(clash(pen, power), 0.3, 1.1, 0, 0.45), ...spray(6, () => bit, 78, 0.05, 1, 12),
      ];
    },
  },
  /** Fighters. */
  cut: {
    frames: CAST,
    draw(pen, power, size) {
      const [cut, bit] = [power.cut(pen), power.bit(pen)];
      // One list for each size. The last of the five strokes begins at 0.64 and so ends at 0.98,
      // just inside the time there is.
      const cuts: Piece[][] = [
        [swing(cut, 0, 0.95, 0.3)],
        [swing(cut, 0, 0.95, 0.12), swing(cut, -10, 1, 0.4, -1)],
        [swing(cut, 4, 0.8, 0.1), swing(cut, -14, 0.85, 0.24, -1), swing(cut, 50, 0.85, 0.38), swing(cut, -60, 0.9, 0.5), swing(cut, 0, 1.15, 0.64)],
      ];
      // When the blow lands: the sparks and the clash wait for it. At size 2 it is the start of
      // the last stroke, at size 0 the moment when the only stroke, begun at 0.3, is full.
      const end = size === 2 ? 0.64 : 0.4;
      // The size itself is the clash's final scale, 1 or 2; at 0 the clash is left out, as is the
      // ground. The sparks number 4, 8 or 12.
      return [
        glow(pen, power, 90, 0.05, 1), ...(size ? [lie(power.ground(pen), FLOOR[size], 0.9, 0.05, 1)] : []), ...cuts[size]!,
        ...(size ? [flash(clash(pen, power), 0.3, size, end, end + 0.24)] : []), ...spray(4 + size * 4, () => bit, 84, end, 1, 14),
      ];
    },
  },
  /** Fighters with spears and bows. */
  thrust: {
    frames: CAST,
    draw(pen, power, size) {
      const { colour } = power, [ball, bit] = [power.ball(pen), power.bit(pen)];
      // It points to the right and fades in from its tail, so a stab is turned simply by turning
      // the piece.
      const lance = pen.flat('M-100 0L60 -13L104 0L60 13Z', pen.blend(0, `${colour}/0`, colour)) + pen.flat('M-50 0L64 -6L96 0L64 6Z', '#ffffff');
      // Lance and ball move as a pair: index 1, the ball, runs 46 ahead at 0.8 of the size. Both
      // are gone 0.26 after they begin.
      const stab = (y: number, turn: number, big: number, begin: number): Piece[] => [lance, ball].map((art, i) => ({
        art,
        way: [[begin, { alpha: 0, x: -70, y, size: big * 0.6, turn }, EASE_OUT], [begin + 0.1, { alpha: 1, x: 10 + i * 46, size: big * (i ? 0.8 : 1) }, LINE], [begin + 0.26, { alpha: 0, x: 40 + i * 60, high: 0.3 }]],
      }));
      // All three lists are built and the size takes one. Stabs from above and below come by
      // turns, and the last goes straight through the middle and is the largest.
      const stabs = [[stab(0, 0, 0.9, 0.35)], [stab(-22, 8, 0.8, 0.1), stab(22, -8, 0.8, 0.26), stab(0, 0, 1.1, 0.44)],
        [stab(-36, 14, 0.7, 0.1), stab(34, -14, 0.7, 0.2), stab(-16, 6, 0.8, 0.3), stab(18, -6, 0.8, 0.4), stab(0, 0, 1.4, 0.6)]][size]!;
      return [
        glow(pen, power, 84, 0.05, 1), ...(size ? [lie(power.ground(pen), FLOOR[size], 0.9, 0.05, 1)] : []), ...stabs.flat(), ...spray(4 + size * 4, () => bit, 84, size === 2 ? 0.66 : 0.45, 1, 14),
      ];
    },
  },
  /** Guards strike from the ground. */
  quake: {
    frames: CAST,
    draw(pen, power, size) {
      const [mass, bit, ground] = [power.mass(pen), power.bit(pen), power.ground(pen)];
      // How far the row spreads to each side, how many rocks it has and when the first breaks out.
      const reach = [34, 62, 76][size]!, count = [3, 5, 7][size]!, begin = [0.2, 0.18, 0.2][size]!;
      // Places rocks from -1 to 1 across the reach. The middle one is largest and comes first, the
      // outer ones lean outwards and follow 0.12 later. Size 0 has three, at x -34, 0 and 34,
      // which begin at 0.32, 0.2 and 0.32.
      const row = (y: number, from: number, big: number, many = count) => range(many).map((i) => {
        // A row of one would divide by zero, so it stands in the middle.
        const at = many > 1 ? (i / (many - 1)) * 2 - 1 : 0;
        return grow(mass, at * reach, y - (1 - at * at) * 4, big * (1.2 - Math.abs(at) * 0.5), from + Math.abs(at) * 0.12, 0.98, at * 24);
      });
      // Size 2 strikes twice: seven rocks at y 26, then new cracks at 0.56 and five larger rocks
      // at y 42, lower in the picture. The smaller sizes make do with one row on the floor.
      return [
        lie(ground, FLOOR[size], [0.7, 1, 1.15][size]!, 0, 1), glow(pen, power, 80, begin, 0.9),
        ...(size === 2 ? [...row(26, 0.2, 0.7), lie(ground, 40, 1.4, 0.56, 0.98), ...row(42, 0.58, 0.92, 5)] : row(FLOOR[size], begin, size ? 0.85 : 0.7)),
        ...spray(5 + size * 4, () => bit, 88, size === 2 ? 0.6 : begin, 1, 30),
      ];
    },
  },
  /** Mages throw. */
  throw: {
    frames: CAST,
    draw(pen, power) {
      const [ball, bit] = [power.ball(pen), power.bit(pen)];
      // The ball gathers itself until 0.25 and has covered 250 by 0.9. The bits appear one after
      // another, 40 apart along its path; the fourth starts at 0.66 and fades out at exactly 1.
      return [
        { art: ball, way: [[0, { alpha: 0, x: -20, size: 0.3 }, EASE_OUT], [0.25, { alpha: 1, x: 0, size: 1 }, EASE_IN], [0.9, { alpha: 1, x: 250, size: 1.1 }, LINE], [1, { alpha: 0, x: 280 }]] },
        ...range(4).map((i): Piece => ({ art: bit, way: [[0.3 + i * 0.12, { alpha: 0, x: 10 + i * 40, y: i % 2 ? 8 : -8, size: 0.9 }], [0.36 + i * 0.12, { alpha: 1 }], [0.7 + i * 0.1, { alpha: 0, y: i % 2 ? 26 : -20, size: 0.4, turn: 120 }]] })),
      ];
    },
  },
  /** And they call down. */
  call: {
    frames: CAST,
    draw(pen, power, size) {
      const [ball, mass, bit, ground, blow] = [power.ball(pen), power.mass(pen), power.bit(pen), power.ground(pen), clash(pen, power)];
      // One strike in three pieces timed from the same start: the ball lands after 0.2, the clash
      // opens at 0.18 and the mass rises at 0.19, so they overlap with no empty moment. The turn
      // of 72 degrees fits the slope: for y 40 the ball moves 46 across and 148 down. The flash is
      // called with empty art because only its keyframes are wanted, and each is given the place
      // of the strike.
      const fall = (x: number, y: number, big: number, begin: number): Piece[] => [
        { art: ball, way: [[begin, { alpha: 0, x: x - 46, y: -118, size: big * 0.7, turn: 72 }, EASE_IN], [begin + 0.05, { alpha: 1 }, EASE_IN], [begin + 0.2, { alpha: 1, x, y: y - 10, size: big, turn: 72 }, LINE], [begin + 0.23, { alpha: 0 }]] },
        { art: blow, way: flash('', 0.3, big * 0.7, begin + 0.18, begin + 0.34).way.map(([at, state, way = LINE]) => [at, { ...state, x, y: y - 12 }, way]) },
        grow(mass, x, y + 8, big * 0.62, begin + 0.19, Math.min(1, begin + 0.5)),
      ];
      // The last fall is the heaviest in both larger sizes. At size 2 it begins at 0.5, where its
      // mass would end at exactly 1; the cap in fall guards any later start.
      const falls = [[fall(0, 40, 0.8, 0.2)], [fall(-44, 30, 0.75, 0.1), fall(40, 38, 0.8, 0.24), fall(-4, 46, 1.1, 0.4)],
        [fall(-60, 16, 0.6, 0.08), fall(52, 20, 0.65, 0.16), fall(-26, 36, 0.7, 0.26), fall(66, 38, 0.6, 0.34), fall(-64, 42, 0.65, 0.42), fall(4, 38, 1.7, 0.5)]][size]!;
      // The sparks at size 2 wait until 0.68, when the clash of the last fall opens.
      return [
        gate(power.wheel(pen), size === 2 ? 1.2 : 0.8), lie(ground, FLOOR[size], size === 2 ? 1.2 : 0.8, 0.1, 1), ...falls.flat(), ...spray(4 + size * 4, () => bit, 90, size === 2 ? 0.68 : 0.5, 1, 24),
      ];
    },
  },
  /** Helpers raise and bless. */
  bless: {
    frames: CAST,
    draw(pen, power, size) {
      const { colour } = power, [wheel, bit] = [power.wheel(pen), power.bit(pen)], big = [0.7, 0.9, 1.1][size]!;
      const pillar = pen.flat('M-56 70L-44 -96H44L56 70Q0 88 -56 70Z', pen.blend(90, `${colour}/0`, `${colour}/0.25`, '#ffffff/0.75'));
      // A green cross in spite of its name, with the same colours for every camp.
      const heart = pen.solid('M-5 -15H5V-5H15V5H5V15H-5V5H-15V-5H-5Z', '#8ef06a', { line: 2.2, ink: '#1e7a2c', edge: 2 });
      // The wheel rises from y 40 to -50 and keeps turning, from -60 to 70 degrees, while the
      // pillar stands and fades. What streams up comes in pairs, two crosses and then two bits;
      // size 0 has three in all, so only one bit.
      return [
        lie(power.ground(pen), FLOOR[size], big, 0, 1), { art: pillar, way: [[0.05, { alpha: 0, high: 0.2, y: 40 }, EASE_OUT], [0.3, { alpha: 0.9, high: 1, y: 0 }], [0.75, { alpha: 0.8 }], [1, { alpha: 0, wide: 0.6 }]] },
        { art: wheel, way: [[0.05, { alpha: 0, y: 40, size: big * 0.3, turn: -60 }, PAST], [0.35, { alpha: 1, y: -16, size: big, turn: 0 }, LINE], [0.8, { alpha: 1, y: -22, size: big * 1.04, turn: 40 }, EASE_IN], [1, { alpha: 0, y: -50, size: big * 1.25, turn: 70 }]] },
        ...stream(3 + size * 4, (i) => (i % 4 < 2 ? heart : bit), 60, -96, 130),
      ];
    },
  },
  /** An arrow on its way. */
  arrow: {
    frames: [26, 26, 26],
    // Nothing here changes x: the pieces only pulse in place, unlike those of throw, which carry
    // their own flight.
    draw(pen, power) {
      const shaft = pen.tube('M-62 0L34 0', '#a8713c', 5, 2.4) + pen.solid('M62 0L30 -13L38 0L30 13Z', '#e4eef8', { line: 2.4, edge: 2 }) +
        pen.solid('M-52 0L-72 -13L-46 -12L-34 0L-46 12L-72 13Z', power.colour, { line: 2.4, edge: 2 });
      // The ball is stretched to 1.6 and comes before the shaft, as a glow around it.
      return [
        { art: power.ball(pen), way: [[0, { x: 20, size: 0.9, alpha: 0.75, wide: 1.6 }], [0.5, { high: 1.2 }], [1, { high: 1 }]] },
        { art: shaft, way: [[0, { alpha: 1 }], [1, { alpha: 1 }]] },
      ];
    },
  },
  /** A projectile on its way. */
  shot: {
    frames: [26, 26, 26],
    // Both pieces keep full opacity from 0 to 1, and the ball swells twice and returns to its
    // height, so the end does not fade out.
    draw: (pen, power) => [
      { art: pen.halo(0, 0, 60, power.colour, 0.7), way: [[0, { alpha: 1 }], [1, { alpha: 1 }]] },
      { art: power.ball(pen), way: [[0, { size: 1.1, alpha: 1 }], [0.25, { high: 1.12 }], [0.5, { high: 1 }], [0.75, { high: 1.12 }], [1, { high: 1 }]] },
    ],
  },
} satisfies Record<string, Form>;

/**
 * Taken from the keys of the object. They stay known by name because satisfies checks each form
 * without widening the type, so a new form is added here by itself.
 */
export type FormName = keyof typeof forms;
