/*
 * Draws the seals of quality, the wooden wall of the bounty board and the names of privileges. A
 * seal takes its number from the picture's name and finds its word and colour in QUALITIES, where
 * position is the quality less 1. The wall takes nothing from the name and is built from the back
 * to the front by plain arithmetic. The names of privileges are read from data rows, and an
 * unknown number yields an empty text.
 */
import { BRASS, dim, lit, PAPER, RANKS, WOOD } from '../colours';
import { drawWords } from '../marks';
import { box, oval, type Pen, polygon, range } from '../Pen';
import { rowsOf } from '../rows';
import { words } from '../signs';
import { type Rule, sketch } from '../sketch';

/**
 * The gap in the list skips the fifth colour, so PINK and YELLOW are the sixth and seventh of
 * RANKS.
 */
const [GREEN, BLUE, PURPLE, ORANGE, , PINK, YELLOW] = RANKS;
/** Each quality by its word and colour. */
const QUALITIES = [
  ['白', '#d8cfc0'], ['绿', GREEN], ['蓝', BLUE], ['紫', PURPLE], ['橙', ORANGE], ['粉', PINK], ['金', YELLOW], ['彩', '#9a6cf0'],
] as const;
const RAINBOW = ['#ff6a5c', '#ffb53c', '#8ad85c', '#4fb4f0', '#a06cf0', '#ff6ab0'];

/** The seal of a quality: the better it is, the richer its rays. */
function seal(pen: Pen, quality: number): string {
  // An unknown quality falls back to the first entry. The rainbow belongs to the last entry, so
  // adding a quality at the end would move it there.
  const [word, tone] = QUALITIES[quality - 1] ?? QUALITIES[0], paint = quality === QUALITIES.length ? pen.blend(35, ...RAINBOW) : undefined;
  const { drawing, width, height } = drawWords(pen, word, 34, ['#ffffff', lit(tone, 0.75), dim(tone, 0.72)]);
  // Corners alternate between 39 and 35 from the middle, so 32 of them make 16 teeth.
  const edge = range(32).map((i) => {
    const far = i % 2 ? 35 : 39, angle = (i / 32) * Math.PI * 2;
    return [42 + Math.cos(angle) * far, 40 + Math.sin(angle) * far] as const;
  });
  // The side mirrors the ribbon around x 42: the corner with offset 24 lies at 18 for -1 and at 66
  // for 1.
  const ribbon = (side: number) => {
    const ends = [[0, 58], [24, 62], [26, 96], [15, 89], [4, 97]].map(([x, y]) => [42 + side * x!, y!] as const);
    return pen.solid(polygon(ends), dim(tone, 0.18), { line: 2, edge: 2 });
  };
  // The halo starts at quality 5. The word is moved back by half its measured size to centre it on
  // 42, 40, whatever its width.
  return (quality > 4 ? pen.halo(42, 40, 46, lit(tone, 0.3), 0.8) : '') + ribbon(-1) + ribbon(1) + pen.solid(polygon(edge), tone, { line: 2.2, edge: 3, ...(paint && { paint }) }) +
    pen.stroke(oval(42, 40, 27, 27), lit(tone, 0.7), 2, 0.8) + pen.at(42 - width / 2, 40 - height / 2, drawing);
}

/**
 * HIGH must stay a whole multiple of PLANK, as their quotient is the count of planks: 1560 / 120
 * is 13.
 */
const [WIDE, HIGH, PLANK] = [720, 1560, 120] as const;

/** The wall of the harbour office: planks, posts, lanterns, and what is left of old notes. */
function wall(pen: Pen): string {
  const planks = range(HIGH / PLANK).map((i) => {
    // The darkening runs through 0.2, 0.27, 0.34 and 0.41 and repeats after four planks.
    const y = i * PLANK, tone = dim('#7d4a2a', 0.2 + ((i * 5) % 4) * 0.07);
    const grain = range(7).map((k) => {
      // Remainders stand in for chance, so the grain looks uneven yet comes out the same each
      // time.
      const at = y + 12 + k * 15 + ((i * 7 + k * 3) % 6);
      return pen.stroke(`M0 ${at}Q${180 + ((i * 97 + k * 61) % 300)} ${at + ((k % 3) - 1) * 9} 720 ${at + ((i + k) % 3)}`, dim(tone, 0.45), 1.6 + (k % 2), 0.3);
    }).join('');
    return pen.flat(box(0, y, WIDE, PLANK), pen.blend(90, lit(tone, 0.12), tone, dim(tone, 0.2))) + grain +
      pen.flat(box(0, y + PLANK - 5, WIDE, 5), '#1a0c08', 0.55) + pen.flat(box(0, y, WIDE, 2.5), lit(tone, 0.5), 0.35);
  }).join('');
  const scraps = [[70, 980, -14], [640, 690, 11], [600, 1190, -8], [110, 420, 9]].map(([x, y, turn]) =>
    pen.at(x!, y!, pen.flat('M-42 -50H38L44 34L30 48L-38 44Z', PAPER, 0.3) + range(4).map((i) => pen.stroke(`M-28 ${i * 17 - 30}H24`, '#6a4424', 3, 0.25)).join(''), turn)).join('');
  // Posts are 26 wide and set at -8 and 702, so each hangs 8 over its edge and shows 18.
  const post = (x: number) => pen.flat(box(x, 0, 26, HIGH), pen.blend(0, dim(WOOD, 0.55), dim(WOOD, 0.2), dim(WOOD, 0.6))) +
    range(7).map((i) => pen.flat(box(x, 70 + i * 230, 26, 14), pen.blend(90, lit(BRASS, 0.3), BRASS, dim(BRASS, 0.4)))).join('');
  return planks + scraps + post(-8) + post(702) +
    pen.flat(box(0, 0, WIDE, HIGH), pen.bloom(0.5, 0.34, 0.75, '#ffcf7a/0.3', '#ffb04a/0.06', '#1a0a20/0.55'));
}

/** Pictures of the bounty board, and the names of privileges. */
export default [
  [/xuanshang_nandu_(\d)/, (w) => sketch(w, 84, 100, (pen) => seal(pen, Number(w.caught[0])))],
  [/bounty_wall/, (w) => sketch({ ...w, hints: {} }, WIDE, HIGH, wall, 1)],
  [/img_tequan_(\d+)/, (w) => words(w, String(rowsOf('PrivilegeShopData')[w.caught[0]!]?.Name2 ?? ''), 30)],
] satisfies readonly Rule[];
