/*
 * Paints a great tree and, as a picture of its own, the nest that can be hung in it. The tree is
 * layered from back to front: dark leaves, branches, trunk with a lit hollow, bright leaves.
 * `BRANCHES` ties the two together, since each branch ends at the place of one nest. The last
 * function picks the nest by its name and gives the tree for anything else.
 */
import { lit } from '../colours';
import { oval, type Pen, range } from '../Pen';
import { type Sketch, sketch, type Wish } from '../sketch';

const BARK = '#8a5a38';
const LEAF = '#5aa64e';
/** Where the nests hang, and where their branches leave the trunk. */
const BRANCHES = [[146, 654, 520], [446, 668, 560], [212, 324, 240], [508, 334, 270]] as const;

/** A cloud of leaves. */
function leaves(pen: Pen, x: number, y: number, size: number, colour = LEAF): string {
  const puff = (dx: number, dy: number, r: number, tone: string) => pen.solid(oval(dx, dy, r, r * 0.86), tone, { line: 2.4, ink: '#2f5a34', edge: 5 });
  // The tufts are scattered by a remainder and not by dice, with heights of -14, 9, 2, -5 and so
  // on, so every clump has the same pattern.
  const tufts = range(7).map((i) => pen.flat(oval(-52 + i * 17, -14 + ((i * 23) % 30), 8, 4), lit(colour, 0.5), 0.5));
  return pen.at(x, y, puff(-50, 14, 40, colour) + puff(52, 12, 42, colour) + puff(0, -12, 56, lit(colour, 0.16)) + tufts.join(''), 0, size);
}

/** Above the crown. */
const AIR = 100;

/** The great tree, 720 by 860: a branch for each nest. */
function tree(pen: Pen): string {
  const back = [[110, 150, 1.9], [360, 92, 2.3], [610, 160, 1.9]] as const, front = [[60, 296, 1], [662, 300, 1.05], [360, 132, 1.7], [250, 214, 0.8], [470, 220, 0.85], [40, 618, 0.7], [590, 610, 0.8]] as const;
  // The branches start at x 362, inside the trunk. It is painted after them and hides their ends.
  const trunk = 'M250 860Q306 800 304 640Q300 460 318 300Q326 200 300 120H420Q396 210 404 300Q420 470 424 640Q428 800 486 860Z';
  // The middle point lies 10 to the left at half the height, so the first line bends from 336, 700
  // past 326, 560 to 330, 420.
  const grain = [[336, 700, 330, 420], [372, 760, 368, 500], [398, 690, 384, 380]].map(([x, y, to, up]) => pen.stroke(`M${x} ${y}Q${x! - 10} ${(y! + up!) / 2} ${to} ${up}`, '#5a3722', 4, 0.45));
  // A branch sags because its bending point lies 60 below its start: the first goes from 362, 520
  // by way of 254, 580 to 146, 654.
  return back.map(([x, y, size]) => leaves(pen, x, y, size, '#4a9448')).join('') +
    BRANCHES.map(([x, y, from]) => pen.tube(`M362 ${from}Q${(362 + x) / 2} ${from + 60} ${x} ${y}`, BARK, 26, 4)).join('') +
    pen.solid(trunk, BARK, { line: 4, ink: '#3a2418', edge: 8 }) + grain.join('') +
    pen.solid(oval(362, 470, 27, 34), '#4a2c1c', { line: 4, ink: '#3a2418', edge: 3 }) + pen.halo(362, 470, 40, '#ffd27a', 0.75) +
    front.map(([x, y, size]) => leaves(pen, x, y, size)).join('');
}

/** A nest of twigs, 224 by 78. */
function nest(pen: Pen): string {
  const twigs = range(13).map((i) => {
    // Twigs are 28 wide but only 15.4 apart, so they overlap. They reach from 8 to about 221 and
    // stay within 224.
    const x = 20 + i * 15.4;
    return pen.stroke(`M${x - 12} 34Q${x + 4} ${54 + (i % 3) * 5} ${x + 16} 30`, i % 2 ? '#e0b070' : '#7a4a2a', 3.4, 0.85);
  });
  const sprig = (x: number, turn: number) => pen.at(x, 28, pen.solid('M0 0Q10 -18 30 -12Q22 6 0 0Z', LEAF, { line: 2, ink: '#2f5a34', edge: 2 }), turn);
  // The rim follows the twigs and covers the upper ends of those in the middle, which makes them
  // look woven into the bowl.
  return pen.flat(oval(112, 66, 92, 10), '#1b2047', 0.3) + pen.solid('M6 26Q16 72 112 74Q208 72 218 26Q112 44 6 26Z', '#b07a46', { line: 3, ink: '#3a2418', edge: 5 }) +
    twigs.join('') + pen.solid(oval(112, 26, 106, 17), '#c89458', { line: 3, ink: '#3a2418', edge: 3 }) + pen.flat(oval(112, 27, 88, 11), '#6e4526') +
    pen.flat(oval(112, 30, 70, 7), '#f0dcae', 0.85) + sprig(14, -150) + sprig(206, -12) + sprig(196, 28);
}

/**
 * The crown rises above the tree's own zero: the middle clump at y 92 and size 2.3 reaches to
 * about -46. Moving the tree down by AIR brings that to 54, inside the taller picture.
 */
export const treePiece = (wish: Wish): Sketch =>
  wish.caught[0] === 'nest' ? sketch(wish, 224, 78, nest) : sketch(wish, 720, 860 + AIR, (pen) => pen.at(0, AIR, tree(pen)), 1.5);
