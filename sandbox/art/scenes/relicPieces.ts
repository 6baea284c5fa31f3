/*
 * Draws the single pieces of a board: slabs, stairs, a shadow, a card, a button and a shield.
 * relicPiece reads the kind from the wish and gives sketch a size along with a function that draws
 * into it. The drawing functions count from the upper left corner of that size, so the numbers in
 * a case and in its function belong together. One slab serves three kinds, which differ in size
 * and colours.
 */
import { dim, GOLD, INK, lit } from '../colours';
import { box, oval, type Pen, range, star } from '../Pen';
import { type Sketch, sketch, type Wish } from '../sketch';

const LINE = '#3a2a20';

/** A floating slab, `width` wide, whose face lies about `y`. */
function slab(pen: Pen, width: number, y: number, stone: string, rune: string): string {
  // half leaves 5 free at each side for the line. For a width of 136 it is 63, tilt 26.5 and depth
  // 21, so with y = 38 the slab reaches from 11.5 to 85.5. y must stay above tilt, or the far
  // corner is cut off. The sign is flattened by 0.42 as well, so it seems to lie on the face.
  const x = width / 2, half = x - 5, tilt = half * 0.42, depth = 16 + half * 0.08;
  const rocks = range(3).map((i) => pen.solid(`M${x - 26 + 26 * i} ${y + tilt + depth - 8 + 3 * (i % 2)}l7 ${18 + 6 * (i % 2)}l9 ${-16 - 6 * (i % 2)}Z`, dim(stone, 0.4), { line: 2, ink: LINE, edge: 1.6 }));
  return rocks.join('') + pen.solid(`M${x - half} ${y}L${x} ${y - tilt}L${x + half} ${y}V${y + depth}L${x} ${y + tilt + depth}L${x - half} ${y + depth}Z`, dim(stone, 0.35), { line: 3, ink: LINE, edge: 3 }) +
    pen.solid(`M${x - half} ${y}L${x} ${y - tilt}L${x + half} ${y}L${x} ${y + tilt}Z`, stone, { line: 2.4, ink: LINE, edge: 3, paint: pen.blend(60, lit(stone, 0.25), dim(stone, 0.08)) }) +
    pen.at(x, y, pen.stroke(star(0, 0, half * 0.56, 0.55, 4), rune, 3, 0.6) + pen.stroke(oval(0, 0, half * 0.34), rune, 2.6, 0.5), 0, [1, 0.42]);
}

/** Steps that climb to one side, 136 by 110. */
const stair = (pen: Pen, isLeft: boolean) => {
  // Counted from the lowest step up: x goes from 84 to 24 for the left stair and from 10 to 70 for
  // the right, while y falls from 80 to 14.
  const steps = range(4).map((i) => {
    const x = isLeft ? 84 - 20 * i : 10 + 20 * i, y = 80 - 22 * i;
    return pen.solid(`M${x} ${y}L${x + 22} ${y - 9}L${x + 44} ${y}V${y + 11}L${x + 22} ${y + 20}L${x} ${y + 11}Z`, '#b9a57c', { line: 2.4, ink: LINE, edge: 2 }) + pen.flat(`M${x + 3} ${y}L${x + 22} ${y - 7}L${x + 41} ${y}L${x + 22} ${y + 8}Z`, '#e2d2a8');
  });
  // The highest step is drawn first, so that each lower, nearer one overlaps it.
  return steps.reverse().join('');
};

/** The tower's sign on its shield: green, violet or gold. */
const hard = (pen: Pen, area: number) => {
  // area counts from one, and a value outside 1 to 3 gets green. It is also the number of stars,
  // centred on 60: two stand at 47 and 73, three at 34, 60 and 86.
  const colour = ['#5fae6a', '#9a62d8', '#e8a030'][area - 1] ?? '#5fae6a';
  return pen.solid('M60 6L110 24V70Q104 112 60 132Q16 112 10 70V24Z', colour, { line: 4, ink: LINE, edge: 4 }) + pen.stroke('M60 18L99 32V70Q94 102 60 118Q26 102 21 70V32Z', GOLD, 4) +
    range(area).map((i) => pen.solid(star(60 + 26 * (i - (area - 1) / 2), 38, 11, 0.5, 5), '#ffe27a', { line: 2, edge: 1.6 })).join('');
};

/** A card of parchment with two footprints. */
const card = (pen: Pen) => {
  // One print made once and set down twice, turned 8 degrees to either side.
  const foot = pen.flat(oval(0, 0, 8, 13), '#a8783c', 0.75) + pen.flat(oval(0, 18, 6, 6), '#a8783c', 0.75);
  return pen.solid(box(4, 4, 96, 128, 12), '#f2dfb4', { line: 3, ink: LINE, edge: 3, paint: pen.blend(90, '#fbf0d2', '#e2c88e') }) + pen.stroke(box(11, 11, 82, 114, 8), GOLD, 3) +
    pen.at(38, 88, foot, -8) + pen.at(66, 80, foot, 8);
};

/** Two arrows that run after each other. */
const auto = (pen: Pen) =>
  pen.solid(oval(42, 42, 38), '#2b3160', { line: 3, edge: 3 }) + pen.stroke('M22 34A22 22 0 0 1 60 28M62 50A22 22 0 0 1 24 56', GOLD, 7) +
  pen.solid('M68 22L66 42L50 32Z', GOLD, { line: 2, edge: 1.6 }) + pen.solid('M16 62L18 42L34 52Z', GOLD, { line: 2, edge: 1.6 });

/** What the board of the relic tower is made of. */
export function relicPiece(wish: Wish): Sketch {
  // A wish that caught nothing gives an empty kind, which ends in the default case.
  const [kind = ''] = wish.caught;
  switch (kind) {
    case 'grid': return sketch(wish, 136, 112, (pen) => slab(pen, 136, 38, '#dcc894', '#9a7a3a'));
    case 'guard_grid': return sketch(wish, 136, 112, (pen) => slab(pen, 136, 38, '#a78fd0', '#f2d27a'));
    case 'boss_grid': return sketch(wish, 300, 210, (pen) => slab(pen, 300, 76, '#b05a52', '#ffd98a'));
    case 'stairL': return sketch(wish, 136, 110, (pen) => stair(pen, true));
    case 'stairR': return sketch(wish, 136, 110, (pen) => stair(pen, false));
    case 'yingzi': return sketch(wish, 80, 30, (pen) => pen.flat(oval(40, 15, 38, 13), INK, 0.35));
    case 'card': return sketch(wish, 104, 136, card);
    case 'auto': return sketch(wish, 84, 84, auto);
    // Any other kind becomes a shield. Its first digit is the area, so 'hard2' gives 2, and a kind
    // without a digit counts as 1.
    default: return sketch(wish, 120, 138, (pen) => hard(pen, Number(/\d/.exec(kind)?.[0] ?? 1)));
  }
}
