/*
 * Paints a cube set with stones and a compass, and pairs name patterns with the functions that
 * draw them. The cube is put together from flat parallelograms, with stones placed in fractions of
 * each side's edges. The same cube serves the full sketch and, shrunk to 0.26, an icon.
 */
import { dim, GOLD, INK, lit } from './colours';
import { drawFunction } from './functions';
import { formOf } from './items/forms';
import { type Pen, range } from './Pen';
import { icon, type Sketch, sketch, type Wish } from './sketch';

const TABS: Readonly<Record<string, string>> = { wuhun: 'soul', whbb: 'bag', whhc: 'forge', tc: 'explore' };

const GEMS = ['#4cb2f0', '#e25a6a', '#f0b23a', '#58c08a', '#a878ec', '#f0763a'] as const;
/**
 * Scales the edges of SIDES. The corners there fit only this value: -85 is -150 + 0.5 * 130 and
 * -20 is -150 + 130, so another scale needs other corners, or the sides come apart.
 */
const HALF = 130;
/** The three sides that are seen: where each begins, and its two edges. */
const SIDES = [[[0, -150], [1, 0.5], [-1, 0.5]], [[-HALF, -85], [1, 0.5], [0, 1.1]], [[0, -20], [1, -0.5], [0, 1.1]]] as const;
/**
 * In the order of SIDES: a negative shade dims the colour, the others light it.
 */
const SHADES = [0.25, 0, -0.3];

/** A cube of brass with nine glowing stones on each side. */
const cube = (pen: Pen) =>
  pen.at(200, 205, SIDES.map(([[x, y], [ux, uy], [vx, vy]], side) => {
    const at = (u: number, v: number) => `${x + (u * ux + v * vx) * HALF} ${y + (u * uy + v * vy) * HALF}`;
    const field = (u: number, v: number, size: number) => `M${at(u, v)}L${at(u + size, v)}L${at(u + size, v + size)}L${at(u, v + size)}Z`;
    const tone = (colour: string) => (SHADES[side]! < 0 ? dim(colour, -SHADES[side]!) : lit(colour, SHADES[side]!));
    const stones = range(9).map((i) => {
      // Two steps of 0.31 and a stone of 0.28 end at 0.95, which leaves the same margin of 0.05 as
      // at the start. Steps of 5 through six gems keep neighbours different: side 1 takes 2, 1, 0,
      // then 5, 4, 3.
      const u = 0.05 + (i % 3) * 0.31, v = 0.05 + Math.floor(i / 3) * 0.31, colour = tone(GEMS[(i * 5 + side * 2) % GEMS.length]!);
      return pen.flat(field(u, v, 0.28), dim(colour, 0.35)) + pen.flat(field(u + 0.03, v + 0.03, 0.22), pen.blend(60, lit(colour, 0.5), colour, dim(colour, 0.2)));
    });
    return pen.flat(field(0, 0, 1), tone(GOLD)) + stones.join('') + pen.stroke(field(0, 0, 1), INK, 5);
  }).join('') + pen.spark(-46, -96, 20) + pen.spark(84, 40, 14));

/** A compass that points to chips. */
const probe = (pen: Pen) =>
  pen.at(180, 180, pen.halo(0, 0, 178, '#8fb4ff', 0.7)) +
  pen.at(10, 10, formOf('astrolabe')(pen, { tone: '#5468c8', accent: '#4cb2f0', metal: GOLD, rank: 5 }), 0, 3.4);

/** Pictures of the hall of source wares, by name. */
export const wares: readonly (readonly [test: RegExp, draw: (wish: Wish) => Sketch | null])[] = [
  [/yeqian_sg/, (w) => icon(w, 76, (pen) => pen.at(-2, -1, cube(pen), 0, 0.26))],
  [/yeqian_(wuhun|whbb|whhc|tc)2?(?:_|$)/, (w) => icon(w, 76, (pen) => drawFunction(pen, TABS[w.caught[0]!]!))],
  [/source_probe$/, (w) => sketch(w, 360, 360, probe)],
  [/source_cube$/, (w) => sketch(w, 400, 400, (pen) => pen.halo(200, 205, 196, '#8fb4ff', 0.75) + cube(pen))],
];
