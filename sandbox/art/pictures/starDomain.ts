/*
 * Draws the names of the five parts of the star domain in two sizes, and a ringed world for each.
 * The number in a picture's name leads to one entry of SKIES, whose colour tints both the letters
 * and the world, so a change to that list shows in all three.
 */
import { type Colour, dim, INK, lit } from '../colours';
import { oval, type Pen, range } from '../Pen';
import { type Rule, sketch, type Wish } from '../sketch';
import { words } from '../signs';

/** The parts of the star domain, the poorest first: what they are called, and their light. */
export const SKIES: readonly (readonly [name: string, light: string, colour: Colour])[] = [
  ['昏暗星域', 'lv', '#4fb98a'], ['微光星域', 'lan', '#4f9cf0'], ['闪耀星域', 'zi', '#a878f0'], ['日暮星域', 'huang', '#f0a83a'], ['异彩星域', 'hong', '#f0607a'],
];
/**
 * Numbers begin at 1001, so 1003 leads to the third entry.
 */
const SIZE = 84, FIRST = 1001;
/**
 * Takes the last captured group, so a pattern may capture more before the number. Numbers outside
 * 1001 to 1005 give the first sky.
 */
const skyOf = (w: Wish) => SKIES[Number(w.caught.at(-1)) - FIRST] ?? SKIES[0]!;
const wordsOf = (size: number) => (w: Wish) => {
  const [name, , colour] = skyOf(w);
  return words(w, name, size, [lit(colour, 0.85), lit(colour, 0.35), dim(colour, 0.75)]);
};

/** A world with a ring around it. */
const world = (colour: Colour) => (pen: Pen) => {
  const middle = SIZE / 2, belts = range(3).map((i) => pen.stroke(`M-26 ${i * 11 - 13}Q0 ${i * 11 - 3} 26 ${i * 11 - 13}`, lit(colour, 0.5), 4 - i, 0.55)).join('');
  // The wide dark stroke under the narrow light one gives the ring its outline.
  const half = (d: string) => pen.stroke(d, INK, 9) + pen.stroke(d, lit(colour, 0.55), 5);
  const turned = (art: string) => pen.at(middle, middle, art, -22);
  // The order makes the ring go round the world: its upper half first, then the ball with its
  // belts, then the lower half in front. Belts and ring share the tilt of -22 degrees.
  return pen.halo(middle, middle, 41, colour, 0.9) + turned(half('M-36 0A36 10 0 0 1 36 0')) + pen.ball(middle, middle, 22, colour, 2.6) +
    pen.at(middle, middle, belts, -22, [0.72, 0.72]) + turned(half('M-36 0A36 10 0 0 0 36 0')) + pen.spark(middle + 24, middle - 25, 9) +
    pen.flat(oval(middle - 28, middle + 24, 2), '#ffffff');
};

/** Pictures of the star domain, by name. */
export default [
  [/^msz_b_(\d+)/, wordsOf(54)],
  [/^msz_(\d+)/, wordsOf(24)],
  [/^fz_(\d+)/, (w) => sketch(w, SIZE, SIZE, world(skyOf(w)[2]))],
] satisfies readonly Rule[];
