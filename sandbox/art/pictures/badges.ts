/*
 * Draws badges as medals, and the tabs, strips, flags, marks and shelves that go with them. Rules
 * at the end choose a painter by the picture's name and pass on what they catch: a badge number, a
 * rarity, a suit or a kind. Rarity sets the look through toneOf, which medals, tabs and strips
 * share, so one rarity has the same base colour in all three. Names and rarities of medals, and
 * the names of suits, come from data rows, with fallbacks where a row is absent.
 */
import { type Colour, dim, GOLD, INK, lit, mix } from '../colours';
import { formOf } from '../items/forms';
import { cast } from '../letters';
import { rankColour } from '../marks';
import { box, oval, type Pen, range, star } from '../Pen';
import { creature, drawHead } from '../people';
import { embed } from '../raster';
import { rowsOf } from '../rows';
import { icon, type Rule, sketch, square } from '../sketch';

/** Purple, orange and red, by the rarities of badges. */
const toneOf = (rare: unknown): Colour => rankColour(Number(rare) / 2 + 1);
/**
 * Keyed by rarity as it is spelt in the picture's name. toneOf turns 4, 6 and 8 into ranks 3, 4
 * and 5; another digit gives the tab an empty word.
 */
const WORDS: Readonly<Record<string, string>> = { 4: '史', 6: '传', 8: '古' };
const [WIDE, SHELF] = [720, 225];

/** A medal in which a spirit lives; rarer ones wear more. */
function medal(pen: Pen, no: string) {
  // A badge without a row counts as rarity 4, which means the plain metal and neither wings nor
  // crown. Wings and gold start above 4, the crown above 6.
  const row = rowsOf('GoldBadgeInfo')[no], rare = Number(row?.Rare ?? 4), tone = toneOf(rare), metal = rare > 4 ? GOLD : '#d99a62';
  // The head is drawn 160 wide and later set into a square of 62 at 19, 15. That square just
  // encloses the circle of radius 31 around 50, 46 that clips it.
  const head = drawHead(creature(`badge ${no}`, String(row?.Name ?? '')), 160, 160, 1.12);
  const ribbon = (turn: number) => pen.at(50, 62, pen.solid('M-12 0L-15 42L0 33L15 42L12 0Z', dim(tone, 0.12), { line: 2.2, edge: 2.4 }), turn);
  const wing = pen.solid('M0 0Q-20 -18 -42 -16Q-36 0 -20 5Q-32 8 -36 17Q-18 22 0 13Z', lit(tone, 0.5), { line: 2.2, edge: 2 });
  const crown = pen.solid('M33 16L28 -5L41 5L50 -9L59 5L72 -5L67 16Z', GOLD, { line: 2.2, edge: 2 }) + pen.gem(50, 8, 4.5, tone, { line: 1.4 });
  // Wings and ribbons come first so that the disc covers their roots, and the crown comes last to
  // lie on the rim. The edge gains points with rarity: 16, 18 or 20.
  return (rare > 4 ? pen.at(18, 48, wing) + pen.at(82, 48, wing, 0, [-1, 1]) : '') + ribbon(20) + ribbon(-20) +
    pen.solid(star(50, 46, 45, 0.86, 12 + rare), metal, { line: 2.4, edge: 3 }) + pen.solid(oval(50, 46, 35), dim(tone, 0.3), { line: 1.6, edge: 3 }) +
    pen.clip(oval(50, 46, 31), embed(head, [19, 15, 62, 62], 3)) + pen.stroke(oval(50, 46, 31), lit(metal, 0.45), 1.8) +
    range(4).map((i) => pen.at(50, 46, pen.gem(0, -39, 3.4, tone, { sides: 6, line: 1.2 }), 45 + i * 90)).join('') + (rare > 6 ? crown : '');
}

/** What a badge is good for: attack, life or skill. */
const kind = (no: string) => (pen: Pen) => {
  // The inner shift brings the point 50, 50 of the form to the origin, so the scale of 0.58
  // shrinks it around that point before the outer shift puts it back in the middle.
  const [form, tone] = ([['sword', '#c8483c'], ['heart', '#3f9a58'], ['bolt', '#4a78d0']] as const)[Number(no) - 1]!;
  return pen.solid(oval(50, 50, 45), tone, { line: 3.4, edge: 5 }) + pen.stroke(oval(50, 50, 37), lit(tone, 0.5), 2.2) +
    pen.at(50, 50, pen.at(-50, -50, formOf(form)(pen, { tone: lit(tone, 0.6), accent: GOLD, metal: '#f2ead8', rank: 1 })), 0, 0.58);
};

/**
 * The optional 2 after the rarity in the name lights the tab: 42 is rarity 4 lit, while 4 alone is
 * the same tab in dull metal and a darker tone.
 */
const tab = (rare: string, isOn: boolean) => (pen: Pen) => {
  const tone = toneOf(rare);
  return pen.solid(star(50, 50, 47, 0.8, 8, 22.5), isOn ? GOLD : '#a8988c', { line: 3, edge: 4 }) +
    pen.solid(oval(50, 50, 32), isOn ? tone : dim(tone, 0.25), { line: 2, edge: 4 }) + cast(pen, WORDS[rare] ?? '', 50, 49, 40, isOn ? '#fff2c8' : '#e2d6c4', dim(tone, 0.7));
};

/** The strip behind the name of a rarity. */
const strip = (rare: string) => (pen: Pen) =>
  pen.flat(box(0, 0, 672, 58, 12), pen.blend(0, `${lit(toneOf(rare), 0.35)}/0.75`, `${lit(toneOf(rare), 0.6)}/0.45`, `${toneOf(rare)}/0.08`)) +
  pen.flat(box(0, 8, 8, 42, 4), toneOf(rare));

/** The name of a suit on a small flag. */
const flag = (no: string, isDark: boolean) => (pen: Pen) => {
  // Suits count from 1 in names but from 0 in the rows. Two letters are kept, set at 25 and 51, as
  // the flag has no room for more. The dark variant goes before the suit's own colour.
  const name = String(rowsOf('GoldBadgeSuit')[Number(no) - 1]?.Name ?? '').slice(0, 2), tone = isDark ? '#8a8490' : no === '1' ? '#2f8fa0' : '#c0503c';
  return pen.solid('M4 4H88L78 20L88 36H4Z', tone, { line: 2, edge: 2.4 }) + [...name].map((letter, i) => cast(pen, letter, 25 + i * 26, 20, 23, '#fff4d8', INK)).join('');
};

/** Shelves full of curiosities, in the half-light: the same after each 450. */
function shelves(pen: Pen, height: number, isTop: boolean) {
  const wall = '#3b2745', wood = '#5f3d38';
  const thing = (i: number, row: number) => {
    // The row counts only as odd or even, which makes two rows of 225 repeat after 450. The extra
    // 34 from the ninth thing on clears the middle post: the eighth stands at 339, the ninth at
    // 412. The value k picks both the colour and the shape: 3 is a vase, 5 a globe, the rest are
    // pairs of books.
    const x = 66 + i * 39 + (i > 7 ? 34 : 0), k = (i * 5 + (row % 2) * 3) % 7, tone = ['#7a4a5c', '#4f5f86', '#6f6a4a', '#5a4a80', '#87584a', '#436a70', '#75506f'][k]!, y = SHELF - 16;
    if (k === 3) return pen.flat(`M${x} ${y}q-14 -40 4 -56v-14h14v14q18 16 4 56Z`, mix(tone, wall, 0.25)) + pen.flat(oval(x + 6, y - 26, 3.5, 8), '#ffe9b0', 0.28);
    if (k === 5) return pen.flat(oval(x + 11, y - 22, 17), mix(tone, wall, 0.2)) + pen.flat(oval(x + 6, y - 28, 5), '#ffffff', 0.18) + pen.flat(box(x, y - 6, 22, 6, 2), dim(wood, 0.2));
    const tall = 74 + ((i * 13) % 5) * 9;
    // The second book starts 9 lower and is 9 shorter, so both stand on the same board.
    return range(2).map((b) => pen.flat(box(x + b * 16 - 3, y - tall + b * 9, 14, tall - b * 9, 2), mix(tone, wall, 0.2 + b * 0.15)) + pen.flat(box(x + b * 16 - 3, y - tall + 12 + b * 9, 14, 4), '#e8c27a', 0.3)).join('');
  };
  // Things are placed in the coordinates of a single row, and the shift by whole rows puts them on
  // their shelf.
  const board = (row: number) => pen.at(0, row * SHELF, pen.flat(box(0, 0, WIDE, SHELF), pen.blend(90, dim(wall, 0.35), wall, dim(wall, 0.1))) +
    range(16).map((i) => thing(i, row)).join('') + pen.flat(box(0, SHELF - 16, WIDE, 16), pen.blend(90, lit(wood, 0.2), wood, dim(wood, 0.4))));
  const post = (x: number) => pen.flat(box(x, 0, 36, height), pen.blend(0, dim(wood, 0.35), lit(wood, 0.14), dim(wood, 0.45))) +
    range(Math.ceil(height / SHELF)).map((i) => pen.at(x + 18, i * SHELF + 100, pen.flat(star(0, 0, 9, 0.45, 4), '#e8c27a', 0.55))).join('');
  const lamps = isTop ? [150, 570].map((x) => pen.halo(x, 210, 260, '#ffb85a', 0.34)).join('') : '';
  // Posts go over the boards to hide where things run under them, then the shade darkens both
  // sides, and the lamps come last so that it does not dim them.
  return range(Math.ceil(height / SHELF)).map(board).join('') + [0, 342, 684].map(post).join('') +
    pen.flat(box(0, 0, WIDE, height), pen.blend(0, '#1b1030/0.5', '#1b1030/0.08', '#1b1030/0.5')) + lamps;
}

/** Where the wall ends: a floor with a carpet. */
const floor = (pen: Pen) => shelves(pen, 450, false) +
  pen.at(0, 380, pen.flat(box(0, 0, WIDE, 160), pen.blend(90, '#7a4c3c', '#4a2c30')) + pen.flat('M150 0H570L680 160H40Z', pen.blend(90, '#9a3a44', '#6a2438')) +
    pen.stroke('M168 0L64 160M552 0L656 160', '#e8b95a', 5, 0.8));

/** What a badge floats over. */
const stand = (pen: Pen) =>
  pen.solid('M8 40V58Q150 104 292 58V40Z', '#7a4c3c', { line: 3, edge: 4 }) + pen.solid(oval(150, 40, 142, 30), '#a8704c', { line: 3, edge: 4 }) +
  pen.stroke(oval(150, 40, 122, 23), GOLD, 3, 0.9) + pen.flat(oval(150, 40, 104, 18), pen.bloom(0.5, 0.5, 0.5, '#ffe9a8/0.7', '#ffe9a8/0'));

/** Pictures about badges, by name. */
export default [
  [/icon\/badgeBig\/(\d+)$/, (w) => icon(w, 220, (pen) => medal(pen, w.caught[0]!))],
  [/bowuzhi_taizi/, (w) => sketch({ ...w, hints: {} }, 300, 93, stand)],
  [/bowuzhi_yeqian_(\d)(2?)(?:_png)?$/, (w) => square(w, 88, tab(w.caught[0]!, !!w.caught[1]))],
  [/bowuzhi_title_(\d)/, (w) => sketch(w, 672, 58, strip(w.caught[0]!))],
  [/bowuzhi_suit(\d)(an)?/, (w) => sketch(w, 92, 40, flag(w.caught[0]!, !!w.caught[1]))],
  [/bowuzhi_([123])(?:_png)?$/, (w) => square(w, 48, kind(w.caught[0]!))],
  [/bowuzhi_beijing([24])/, (w) => sketch({ ...w, hints: {} }, WIDE, w.caught[0] === '4' ? 900 : 450, (pen) => shelves(pen, w.caught[0] === '4' ? 900 : 450, w.caught[0] === '4'), 1)],
  [/bowuzhi_beijing1/, (w) => sketch({ ...w, hints: {} }, WIDE, 539, floor, 1)],
] satisfies readonly Rule[];
