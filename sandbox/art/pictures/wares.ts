/*
 * Draws the pictures of the hall of source wares: a cube, a compass, spirits around a bowl, and
 * tabs that borrow their drawing from drawFunction. Each rule tests the picture's name and picks
 * the canvas, while the drawings keep to fixed coordinates of their own. The cube serves twice: at
 * full size on a canvas of 400, and shrunk to 0.26 for a tab, where its middle at x 200 comes to
 * 200 * 0.26 - 2 = 50.
 */
import { dim, GOLD, INK, lit } from '../colours';
import { drawFunction } from '../functions';
import { formOf } from '../items/forms';
import { oval, type Pen, range } from '../Pen';
import { icon, type Rule, sketch } from '../sketch';

/**
 * The keys are the very words that the second tab rule can catch. A word added to that pattern
 * needs an entry here too, since the lookup is taken as found without a test.
 */
const TABS: Readonly<Record<string, string>> = { wuhun: 'soul', whbb: 'bag', whhc: 'forge', tc: 'explore' };

const GEMS = ['#4cb2f0', '#e25a6a', '#f0b23a', '#58c08a', '#a878ec', '#f0763a'] as const;
/**
 * The length of a cube's edge along x. With it the three sides meet without a gap: the far corner
 * of the top is at -150 + 130 = -20, just where the right side begins.
 */
const HALF = 130;
/** The three sides that are seen: where each begins, and its two edges. */
const SIDES = [[[0, -150], [1, 0.5], [-1, 0.5]], [[-HALF, -85], [1, 0.5], [0, 1.1]], [[0, -20], [1, -0.5], [0, 1.1]]] as const;
/**
 * One for each entry of SIDES, in the same order: the top is lit, the left side keeps its colour,
 * the right side is dimmed. A negative number is what sends a colour to dim.
 */
const SHADES = [0.25, 0, -0.3];

/** A cube of brass with nine glowing stones on each side. */
const cube = (pen: Pen) =>
  pen.at(200, 205, SIDES.map(([[x, y], [ux, uy], [vx, vy]], side) => {
    // Turns a place on a side, with u and v from 0 to 1, into a point of the drawing by walking
    // along the side's two edges. On the left side u = 1, v = 0 gives 0 -20.
    const at = (u: number, v: number) => `${x + (u * ux + v * vx) * HALF} ${y + (u * uy + v * vy) * HALF}`;
    const field = (u: number, v: number, size: number) => `M${at(u, v)}L${at(u + size, v)}L${at(u + size, v + size)}L${at(u, v + size)}Z`;
    const tone = (colour: string) => (SHADES[side]! < 0 ? dim(colour, -SHADES[side]!) : lit(colour, SHADES[side]!));
    const stones = range(9).map((i) => {
      // Three columns at 0.05, 0.36 and 0.67, so the last stone ends at 0.95 and the margins
      // match. Steps of 5 through six colours keep neighbours apart: stone 5 of side 1 takes 27 %
      // 6 = 3, the green.
      const u = 0.05 + (i % 3) * 0.31, v = 0.05 + Math.floor(i / 3) * 0.31, colour = tone(GEMS[(i * 5 + side * 2) % GEMS.length]!);
      // The dark socket is 0.28 wide and the stone 0.22, set in by 0.03 all round.
      return pen.flat(field(u, v, 0.28), dim(colour, 0.35)) + pen.flat(field(u + 0.03, v + 0.03, 0.22), pen.blend(60, lit(colour, 0.5), colour, dim(colour, 0.2)));
    });
    return pen.flat(field(0, 0, 1), tone(GOLD)) + stones.join('') + pen.stroke(field(0, 0, 1), INK, 5);
  }).join('') + pen.spark(-46, -96, 20) + pen.spark(84, 40, 14));

/** A compass that points to chips. */
const probe = (pen: Pen) =>
  pen.at(180, 180, pen.halo(0, 0, 178, '#8fb4ff', 0.7)) +
  pen.at(10, 10, formOf('astrolabe')(pen, { tone: '#5468c8', accent: '#4cb2f0', metal: GOLD, rank: 5 }), 0, 3.4);

/** A spirit of blue fire with a face; its middle lies between its eyes. */
const spirit = (pen: Pen, x: number, y: number, size: number, colour: string) =>
  pen.at(
    x, y,
    pen.halo(0, 0, 92, colour, 0.55) +
      pen.solid('M4 -96C14 -66 58 -46 52 6C48 44 22 58 0 58C-26 58 -52 40 -50 0C-49 -24 -32 -30 -30 -56C-16 -46 -6 -62 4 -96Z', colour, {
        line: 3.4, edge: 5, paint: pen.blend(90, lit(colour, 0.5), colour, dim(colour, 0.2)),
        inside: pen.flat('M2 -44C8 -24 32 -14 29 14C27 34 12 44 0 44C-16 44 -30 32 -29 12C-28 -8 -6 -18 2 -44Z', lit(colour, 0.7), 0.85),
      }) +
      [-14, 14].map((at) => pen.flat(oval(at, 8, 5.4, 7.4), INK) + pen.flat(oval(at - 1.6, 5, 1.9, 2.4), '#ffffff')).join('') +
      [-24, 24].map((at) => pen.flat(oval(at, 20, 6, 3.4), '#ff9ab0', 0.7)).join('') + pen.stroke('M-6 19Q0 25 6 19', INK, 3),
    0, size,
  );

/** Spirits come to the bowl in which pills burn. */
const gathering = (pen: Pen) => {
  // Built about zero at the middle of its mouth, so that one call can place it. The sine lets the
  // row of gems sag with the gold band: 34 at both ends, 42 in the middle.
  const bowl = pen.solid('M-84 0Q-78 62 0 66Q78 62 84 0Z', '#7a5a9a', {
    edge: 6, inside: pen.stroke('M-90 20Q0 48 90 20', GOLD, 7) + range(5).map((i) => pen.gem(-52 + i * 26, 34 + 8 * Math.sin((i / 4) * Math.PI), 6, '#6fd6ff', { line: 1.6 })).join(''),
  }) + pen.solid('M-46 60L-58 92H-38L-24 64ZM46 60L58 92H38L24 64Z', GOLD, { edge: 3 }) + pen.solid(oval(0, 0, 92, 17), GOLD, { edge: 4 }) +
    pen.flat(oval(0, 0, 78, 11), '#2a1c50') + pen.flat(oval(0, 2, 62, 8), '#8fe0ff', 0.8);
  const trails = pen.stroke('M60 150Q20 210 118 236M322 140Q366 214 262 238', '#bdeaff', 7, 0.5) + pen.stroke('M84 96Q180 20 296 92', '#bdeaff', 4, 0.4);
  // The order is depth: light, trails, small spirits, bowl, then the large spirit. That one ends
  // near 184 + 58 * 1.2, about 254, just above the rim, whose upper edge is at 259.
  return pen.halo(190, 190, 188, '#6fb4ff', 0.6) + trails + spirit(pen, 62, 122, 0.5, '#58c8a8') + spirit(pen, 322, 116, 0.54, '#b088f0') +
    pen.at(190, 276, bowl) + spirit(pen, 190, 184, 1.2, '#4a9cf0') + pen.spark(118, 58, 13) + pen.spark(272, 44, 10) + pen.spark(348, 214, 12) + pen.spark(34, 222, 9);
};

/** Pictures of the hall of source wares, by name. */
export default [
  [/yeqian_sg/, (w) => icon(w, 76, (pen) => pen.at(-2, -1, cube(pen), 0, 0.26))],
  [/yeqian_(wuhun|whbb|whhc|tc)2?(?:_|$)/, (w) => icon(w, 76, (pen) => drawFunction(pen, TABS[w.caught[0]!]!))],
  [/source_probe$/, (w) => sketch(w, 360, 360, probe)],
  [/magic_gathering$/, (w) => sketch(w, 380, 380, gathering)],
  [/source_cube$/, (w) => sketch(w, 400, 400, (pen) => pen.halo(200, 205, 196, '#8fb4ff', 0.75) + cube(pen))],
] satisfies readonly Rule[];
