/*
 * Builds the effects of gifts given in a championship, and two prompts, and exports them in one
 * table keyed by name. The draw of an effect takes a pen and returns a list of pieces; a piece is
 * art plus a way of keys, each a time from 0 to 1, a state and mostly an easing. The small gifts
 * come from one builder that is told what moves around the item, while the big ones and the
 * prompts put their own lists together from the same helpers.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { type Colour, dim, GOLD, lit } from '../../colours';
import { formOf } from '../../items/forms';
import type { FormName } from '../../items/forms';
import { box, oval, type Pen, range } from '../../Pen';
import { type Effect, flash, type Piece, ring, spray, stream } from '../ways';

const STAYS = { comes: 'ruchang', goes: 'chuchang' } as const;

/**
 * The form is moved by -50, -50 first, which brings the point 50, 50 of its own drawing to the
 * origin, and only then scaled. In the other order a larger size would push it off the centre.
 */
const thing = (pen: Pen, form: FormName, size: number, tone: Colour, accent: Colour = GOLD) =>
  pen.at(0, 0, pen.at(-50, -50, formOf(form)(pen, { tone, accent, metal: GOLD, rank: 4 })), 0, size);

const light = (pen: Pen, radius: number, colour: Colour): Piece => ({
  art: pen.halo(0, 0, radius, colour, 0.9),
  way: [[0, { alpha: 0.6, size: 0.95 }, SMOOTH], [0.5, { alpha: 0.95, size: 1.06 }, SMOOTH], [1, { alpha: 0.6, size: 0.95 }]],
});

const floating = (art: string, high = 8): Piece =>
  ({ art, way: [[0, { y: 0, turn: -3 }, SMOOTH], [0.5, { y: -high, turn: 3 }, SMOOTH], [1, { y: 0, turn: -3 }]] });

/** A gift in its light, with something that moves around it. */
const gift = (form: FormName, tone: Colour, around: (pen: Pen, colour: Colour) => Piece[], accent?: Colour): Effect => ({
  ...STAYS, frames: 90, colour: tone, size: [260, 260],
  // An accent that is left out arrives as undefined, so the default GOLD of thing applies.
  draw: (pen) => [light(pen, 104, lit(tone, 0.3)), ...around(pen, tone), floating(thing(pen, form, 1.45, tone, accent))],
});

const petal = (pen: Pen, colour: Colour) => pen.solid('M0 -9C7 -6 8 4 0 9C-8 4 -7 -6 0 -9Z', colour, { line: 1.2, edge: 1.4 });
const sparks = (pen: Pen, colour: Colour) => spray(12, (i) => pen.spark(0, 0, 9 + (i % 3) * 3, i % 2 ? lit(colour, 0.6) : '#fff3c4'), 112, 0.1, 1);
/**
 * Every third one is a soft halo and the rest are sparks: with a count of 10, numbers 0, 3, 6 and
 * 9 are halos.
 */
const embers = (pen: Pen, from: number, to: number, width: number, count = 10) =>
  stream(count, (i) => (i % 3 ? pen.spark(0, 0, 8 + (i % 4) * 3, '#ffd98a') : pen.halo(0, 0, 14, '#ff8a3c', 0.8)), from, to, width);

/** A rocket has burst there, and its sparks sink. */
const burst = (pen: Pen, x: number, y: number, colour: Colour, reach: number, begin: number): Piece[] => [
  ...[flash(pen.halo(0, 0, reach * 0.7, colour, 1), 0.3, 1.4, begin, begin + 0.3), flash(ring(pen, reach * 0.5, colour), 0.2, 1.7, begin, begin + 0.4)],
  ...spray(14, (i) => pen.solid(oval(0, 0, 5 + (i % 3) * 2), i % 3 ? colour : '#fff6d8', { line: 0, edge: 1 }) + pen.spark(0, 0, 12, lit(colour, 0.6)), reach, begin, Math.min(1, begin + 0.6), 34),
].map(({ way, ...piece }) => ({ ...piece, way: way.map(([at, state, how]) => [at, { ...state, x: (state.x ?? 0) + x, y: (state.y ?? 0) + y }, how] as const) }));

const fireworks: Effect = {
  ...STAYS, frames: 120, colour: '#ff6a8a', size: [600, 600],
  // A burst is built around the origin, then its x and y are added to every key; a key without
  // them counts as 0 and lands on the centre of the burst. Its sparks last 0.6 and are capped at
  // 1, so the burst that begins at 0.4 just fits and a later one would be shortened.
  draw: (pen) => [
    light(pen, 250, '#7a4ab8'), ...burst(pen, -120, -90, '#ff6a7a', 150, 0), ...burst(pen, 130, -30, '#6fc4ff', 140, 0.16), ...burst(pen, 0, -150, GOLD, 170, 0.3),
    ...burst(pen, -90, 90, '#8ff08a', 120, 0.4),
  ],
};

/** A lantern with the wings and the tail of the bird that it honours. */
const phoenix: Effect = {
  ...STAYS, frames: 120, colour: '#ff7a3c', size: [600, 600],
  draw(pen, colour) {
    const plume = (length: number, tone: Colour) =>
      pen.solid(`M0 0C${length * 0.3} -26 ${length * 0.8} -24 ${length} 0C${length * 0.8} 16 ${length * 0.3} 18 0 0Z`, tone, { line: 2.4, edge: 3 });
    // Six feathers shrink from 230 to 110 and fan from -48 to 37 degrees, each rooted 9 lower than
    // the one before.
    const wing = range(6).map((i) => pen.at(0, i * 9, plume(230 - i * 24, i % 2 ? GOLD : colour), -48 + i * 17)).join('');
    // At 90 degrees a plume points straight down. The middle one is 170 long, the outermost are
    // 118 long at 120 and 60 degrees.
    const tail = range(5).map((i) => pen.at((i - 2) * 10, 70, plume(170 - Math.abs(i - 2) * 26, i % 2 ? '#ffd98a' : dim(colour, 0.1)), 90 + (2 - i) * 15)).join('');
    // Both wings share one drawing. A side of -1 mirrors it by a negative width and flips the
    // signs of place and turn as well, so that the two beat as mirror images.
    const beat = (side: 1 | -1): Piece => ({
      art: pen.at(side * 34, -20, wing, 0, [side, 1]),
      way: [[0, { turn: side * 5, wide: 1 }, SMOOTH], [0.5, { turn: side * -7, wide: 0.94 }, SMOOTH], [1, { turn: side * 5, wide: 1 }]],
    });
    return [light(pen, 260, '#ffb45a'), floating(tail, 6), beat(1), beat(-1), floating(thing(pen, 'lantern', 2.3, '#e8483c'), 12), ...embers(pen, 220, -260, 460, 16)];
  },
};

/** Asks the viewer to choose one of two who stand beside each other. */
const choose: Effect = {
  frames: 60, colour: GOLD, size: [680, 80],
  // Each frame is 328 wide and centred 168 from the middle, so it runs from 4 to 332: a gap of 8
  // stays between the two, and both fit into the width of 680.
  draw: (pen, colour) => [-1, 1].map((side): Piece => ({
    art: pen.stroke(box(-164, -30, 328, 60, 14), colour, 9, 0.45) + pen.stroke(box(-164, -30, 328, 60, 14), lit(colour, 0.5), 4),
    way: [[0, { x: side * 168, alpha: 0.35, size: 0.99 }, SMOOTH], [0.5, { alpha: 1, size: 1.01 }, SMOOTH], [1, { x: side * 168, alpha: 0.35, size: 0.99 }]],
  })),
};

/** The banner of a draw: a bag rocks on it, and luck sparkles. */
const draw: Effect = {
  frames: 120, colour: GOLD, size: [700, 180], comes: 'kaishi', goes: 'jieshu',
  // The seven sparks start 0.1 apart and last 0.36 each, so the last one runs from 0.6 to 0.96 and
  // has faded before the end.
  draw: (pen) => [
    {
      art: pen.solid('M-330 -48H330L306 0L330 48H-330L-306 0Z', '#a8323c', { line: 4, edge: 5 }) + pen.stroke('M-296 -36H296M-296 36H296', '#ffd98a', 3, 0.8),
      way: [[0, { alpha: 1 }, LINE], [1, { alpha: 1 }]],
    },
    {
      art: pen.halo(0, 0, 62, '#ffe27a', 0.9) + thing(pen, 'pouch', 1.05, '#e8483c'),
      way: [[0, { x: -268, turn: -7 }, SMOOTH], [0.5, { x: -268, turn: 7 }, SMOOTH], [1, { x: -268, turn: -7 }]],
    },
    ...range(7).map((i): Piece => ({
      art: pen.spark(0, 0, 12, '#fff3c4'),
      way: [[i * 0.1, { alpha: 0, x: -190 + i * 80, y: i % 2 ? -42 : 40 }, LINE], [i * 0.1 + 0.12, { alpha: 1 }, EASE_OUT], [i * 0.1 + 0.36, { alpha: 0 }]],
    })),
  ],
};

const effects: Readonly<Record<string, Effect>> = {
  liwu_flower: gift('flower', '#ff8fb0', (pen) => stream(9, (i) => petal(pen, i % 2 ? '#ff9fc0' : '#ffd0e0'), -120, 110, 230)),
  liwu_wine: gift('wine', '#c8803c', (pen) => stream(8, (i) => pen.flat(oval(0, 0, 4 + (i % 3) * 2), '#ffe9a8'), 40, -120, 170)),
  liwu_chime: gift('bell', '#8ad8c8', (pen, colour) => range(3).map((i) => flash(ring(pen, 52, colour), 0.7, 1.9, i * 0.3, i * 0.3 + 0.4))),
  liwu_firework: gift('firework', '#e8483c', sparks),
  liwu_phoenix: gift('lantern', '#ff7a3c', (pen) => embers(pen, 90, -120, 190)),
  liwu_firework_big: fireworks, liwu_phoenix_big: phoenix, songlitixing: choose, fudaikaijiang: draw,
};

/** Gifts and draws of the peak championship. */
export default effects;
