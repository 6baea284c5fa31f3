/*
 * Draws stones with three-line signs, a large ring of light, a golden marker, page plates and a
 * few words. The rules at the end match a picture's name and hand the digits they catch to a
 * painter as strings in wish.caught. Those digits count from 1 while PAGES and SIGNS count from 0,
 * so each lookup subtracts 1. PAGES feeds both the colour of a plate and the number in its words,
 * so its order ties the two together.
 */
import { type Colour, dim, GOLD, INK, lit } from '../colours';
import { box, oval, type Pen, range, star } from '../Pen';
import { type Rule, type Sketch, sketch, type Wish } from '../sketch';
import { words } from '../signs';

/** The pages of runes: their colours and their numbers. */
const PAGES: readonly (readonly [Colour, string])[] = [['#5fb8ff', '壹'], ['#b487ff', '贰'], ['#5fe0c8', '叁'], ['#ff9a5c', '肆']];

/** The lines of a sign from above, whole or broken; that in the middle of a page is the wheel of both. */
const SIGNS = ['', '111', '011', '101', '010', '100', '001'];

/**
 * A whole line is one bar 44 wide and a broken one is two bars of 18 with a gap of 8, so both
 * reach from 28 to 72. The tops lie at 31, 46 and 61.
 */
const lines = (pen: Pen, sign: string, colour: Colour) => [...sign].map((one, i) => {
  const y = 35 + i * 15 - 4, bars = one === '1' ? [[28, 44]] : [[28, 18], [54, 18]];
  return bars.map(([x = 0, width = 0]) => pen.flat(box(x, y, width, 8, 3), colour)).join('');
}).join('');

/**
 * The dark disc lies beneath, the light half covers part of it, and the dots come last, each on
 * the half of the other colour.
 */
const wheel = (pen: Pen, light: Colour, dark: Colour) =>
  pen.flat(oval(50, 50, 24), dark) + pen.flat('M50 26A24 24 0 0 1 50 74A12 12 0 0 1 50 50A12 12 0 0 0 50 26Z', light) +
  pen.flat(oval(50, 38, 4), light) + pen.flat(oval(50, 62, 4), dark);

/** A stone with a sign, dark or lit. */
function rune(wish: Wish): Sketch {
  // Slot 1 gets the wheel and 2 to 7 take the entries after the empty one, so slot 3 shows 011.
  // Slots must stay within 1 to 7, where the table ends.
  const [slot = '1', lights = '0'] = wish.caught, isLit = lights === '1', tone: Colour = isLit ? '#4a8be8' : '#4d527c';
  const sign: Colour = isLit ? '#fffbe0' : '#a4aad0', rim: Colour = isLit ? GOLD : '#7d84b4';
  return sketch(wish, 112, 112, (pen) => pen.at(6, 6,
    (isLit ? pen.halo(50, 50, 55, '#8fe0ff', 1) : '') + pen.flat(oval(50, 50, 45), INK) +
    pen.flat(oval(50, 50, 42), pen.bloom(0.38, 0.3, 0.8, lit(tone, 0.35), tone, dim(tone, 0.4))) + pen.stroke(oval(50, 50, 40), rim, 4) +
    range(8).map((i) => pen.at(50, 50, pen.flat(star(0, -40, 4, 0.5, 4), isLit ? '#fff6c8' : rim), i * 45)).join('') +
    (slot === '1' ? wheel(pen, sign, dim(tone, 0.45)) : lines(pen, SIGNS[Number(slot) - 1]!, sign))));
}

const ringed = (wish: Wish): Sketch => sketch(wish, 520, 520, (pen) => {
  const colour = '#a8b8ff', circle = (r: number, width: number, alpha: number) => pen.stroke(oval(260, 260, r), colour, width, alpha);
  const spokes = range(6).map((i) => pen.at(260, 260, pen.stroke('M0 -60V-130', colour, 3, 0.7) + pen.stroke(star(0, 0, 184, 0.5, 3), colour, 1.6, 0.25), i * 60)).join('');
  // All marks start at radius 250 and run inwards: each third one is 14 long, the others 7.
  const marks = range(36).map((i) => pen.at(260, 260, pen.stroke(`M0 -250V-${i % 3 ? 243 : 236}`, colour, 2.4, 0.8), i * 10)).join('');
  return pen.halo(260, 260, 240, '#6a74d8', 0.5) + circle(252, 3, 0.8) + circle(234, 1.6, 0.6) + circle(184, 3, 0.55) + circle(72, 2, 0.6) + spokes + marks;
});

const chosen = (wish: Wish): Sketch => sketch(wish, 146, 146, (pen) =>
  pen.halo(73, 73, 72, '#ffd84a', 0.8) + pen.stroke(oval(73, 73, 59), INK, 9, 0.7) + pen.stroke(oval(73, 73, 59), '#ffe27a', 5) +
  range(4).map((i) => pen.at(73, 73, pen.solid('M0 -70L9 -56H-9Z', GOLD, { line: 2, edge: 1.4 }), i * 90)).join(''));

/** The plate of a page. */
const plate = (wish: Wish): Sketch => sketch(wish, 136, 136, (pen) => {
  // The gems share the full turn evenly: page 1 has 3 of them 120 degrees apart, page 4 has 6 at
  // 60.
  const page = Number(wish.caught[0]), [tone] = PAGES[page - 1]!;
  const turned = range(page + 2).map((i) => pen.at(68, 68, pen.gem(0, -30, 9, lit(tone, 0.2), { sides: 4, line: 1.8 }), (i * 360) / (page + 2))).join('');
  return pen.solid(star(68, 68, 64, 0.93, 8, 22.5), GOLD, { edge: 4 }) + pen.flat(star(68, 68, 54, 0.93, 8, 22.5), pen.bloom(0.4, 0.3, 0.8, lit(tone, 0.15), dim(tone, 0.45), dim(tone, 0.7))) +
    pen.stroke(oval(68, 68, 30), lit(tone, 0.5), 2.4) + turned + pen.gem(68, 68, 16, tone, { sides: 8, line: 2.4 }) + pen.spark(80, 54, 9);
});

/** Pictures about heroes who ascend, by name. */
export default [
  [/dengshen_rune_(\d)_(\d)$/, rune],
  [/dengshen_ring$/, ringed],
  [/dengshen_chosen$/, chosen],
  [/dengshen_shenyin_pai(\d)$/, plate],
  [/dengshen_togod$/, (w) => words(w, '成神之路', 34)],
  [/dengshen_shenyin_(\d)$/, (w) => words(w, `天道·${PAGES[Number(w.caught[0]) - 1]![1]}`, 38)],
] satisfies readonly Rule[];
