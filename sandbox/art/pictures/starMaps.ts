/*
 * Draws the stars of a star map in their three states, the marks around a chosen or flaring star,
 * the chart's circles, the night sky and the titles. The state captured from the picture's name is
 * the key into the drawing tables, so the patterns and the keys have to change together. Stars and
 * marks are drawn around the middle of fixed squares, with radii that just stay inside them.
 */
import { GOLD, INK } from '../colours';
import { box, oval, type Pen, range, star } from '../Pen';
import { type Rule, sketch } from '../sketch';
import { words } from '../signs';

const SIDE = 96, MID = SIDE / 2;
const WIDE = 720, HIGH = 1560;

/** A star of a map: a dark crystal, one that begins to glow in its ring, or the star itself. */
const draws: Readonly<Record<string, (pen: Pen) => string>> = {
  // The only state without a halo, so that it looks dead beside the other two.
  locked: (pen) =>
    pen.flat(oval(MID, MID, 25), INK, 0.75) + pen.stroke(oval(MID, MID, 24), '#7f8acb', 2.4, 0.9) + pen.gem(MID, MID, 13, '#5b669c', { sides: 6, line: 2 }),
  // The four points begin at 28, just inside the gold ring of 29, and reach out to 38, so they
  // seem to grow from it.
  next: (pen) =>
    pen.halo(MID, MID, 46, '#8fb4ff', 0.7) + pen.flat(oval(MID, MID, 30), INK, 0.7) + pen.stroke(oval(MID, MID, 29), GOLD, 3.4) +
    range(4).map((i) => pen.at(MID, MID, pen.flat('M-5 -28L0 -38L5 -28Z', '#fff0c0'), i * 90)).join('') + pen.gem(MID, MID, 17, '#7fc4ff', { sides: 8, line: 2 }),
  // Eight rays 45 degrees apart, the even ones reaching 45 and the odd ones 34. They start at 18,
  // under the star of radius 26 that is painted over their roots.
  lit: (pen) =>
    pen.halo(MID, MID, 47, '#ffd98a', 0.95) + range(8).map((i) => pen.at(MID, MID, pen.flat(`M-3 -18L0 ${i % 2 ? -34 : -45}L3 -18Z`, '#fff2c4', 0.8), i * 45)).join('') +
    pen.solid(star(MID, MID, 26, 0.5, 5), '#ffc53c', { line: 2.2, ink: '#8a4a10', edge: 2.4 }) + pen.spark(MID + 10, MID - 12, 10),
};

/** What lies around the chosen star, and what comes out of one that flares up. */
const marks: Readonly<Record<string, (pen: Pen) => string>> = {
  // One quarter is drawn and turned four times. Its diamond spans 44 to 60 and sits across the
  // ring of 52, and the arc of radius 56 fills part of the gap before the next diamond.
  chosen: (pen) =>
    pen.stroke(oval(64, 64, 52), '#ffe9a8', 1.6, 0.8) +
    range(4).map((i) => pen.at(64, 64, pen.flat('M-9 -52L0 -60L9 -52L0 -44Z', GOLD) + pen.stroke('M20 -52A56 56 0 0 1 52 -20', '#fff2c4', 4, 0.9), i * 90)).join(''),
  // The smaller spark is drawn around 0 and turned by 45 degrees, so it doesn't lie in line with
  // the large one.
  flare: (pen) => pen.halo(64, 64, 62, '#fff2c4', 0.9) + pen.spark(64, 64, 60) + pen.at(64, 64, pen.spark(0, 0, 38, '#ffe08a'), 45),
};

/** The circles and hours of a chart of the sky. */
function rings(pen: Pen): string {
  // Of 28 marks every seventh is long, which puts four of them at the quarters. They all start on
  // the circle of 250, and the long ones end on the outermost at 306.
  const hours = range(28).map((i) => pen.at(320, 320, pen.stroke(i % 7 ? 'M0 -250V-268' : 'M0 -250V-306', '#b9c2ff', i % 7 ? 1.6 : 3), (i * 360) / 28)).join('');
  return [306, 250, 190, 70].map((r, i) => pen.stroke(oval(320, 320, r), '#b9c2ff', i ? 1.6 : 3)).join('') + hours;
}

/** The night over the sea of clouds. */
function sky(pen: Pen): string {
  const dust = range(190).map((i) => {
    // Places come from the dice and stop at nine tenths of the height, y 1404, below which only
    // clouds show.
    const [x, y] = [pen.dice.between(0, WIDE), pen.dice.between(0, HIGH * 0.9)];
    // Every thirteenth is a spark, the rest are dots of three sizes, and one number in four is
    // warm instead of bluish.
    return i % 13 ? pen.flat(oval(x, y, 0.9 + (i % 3) * 0.6), i % 4 ? '#cfd6ff' : '#ffe9b8', 0.35 + (i % 5) * 0.1) : pen.spark(x, y, 7 + (i % 4) * 2, '#fff6d8', 0.9);
  }).join('');
  const glow = ([[180, 320, 330, '#6a4cc8'], [560, 560, 360, '#3c64c4'], [260, 900, 380, '#8a4aa8'], [600, 180, 240, '#3f7ac0']] as const)
    .map(([x, y, r, colour]) => pen.halo(x, y, r, colour, 0.38)).join('');
  // Four rows of four wide clouds, from y 1130 to 1430. Odd rows are shifted by 110, about half
  // the spacing, to cover the gaps above: cloud 5 stands at x 310, y 1230. Lower rows are darker
  // and painted later, so they lie in front.
  const clouds = range(16).map((i) => {
    const row = Math.floor(i / 4), x = (i % 4) * 230 - 30 + (row % 2) * 110;
    return pen.at(x, 1130 + row * 100, pen.halo(0, 0, 100, ['#7a70c0', '#6860b0', '#544f9c', '#423f86'][row]!, 0.8), 0, [2.3, 0.8]);
  }).join('');
  return pen.flat(box(0, 0, WIDE, HIGH), pen.blend(90, '#0d0f2b', '#191d4d', '#2b2c6c', '#4a3f86')) + glow + dust + clouds;
}

/**
 * Keys are what the title pattern captures. A name missing here gets the general word for a star
 * map, and lit is written smaller than the others.
 */
const NAMES: Readonly<Record<string, string>> = { qinglong: '青龙星图', baihu: '白虎星图', zhuque: '朱雀星图', xuanwu: '玄武星图', ziwei: '紫微星图', lit: '已点亮', success: '星芒点亮' };

/** Pictures of the star maps of heroes, by name. */
export default [
  [/god_star_(locked|next|lit)$/, (w) => sketch(w, SIDE, SIDE, draws[w.caught[0]!]!)],
  [/god_star_(chosen|flare)$/, (w) => sketch(w, 128, 128, marks[w.caught[0]!]!)],
  [/star_map_rings$/, (w) => sketch(w, 640, 640, rings)],
  [/star_map_sky\.jpg$/, (w) => sketch({ ...w, hints: {} }, WIDE, HIGH, sky, 1)],
  [/xingtu_([a-z]+)_ysz$/, (w) => words(w, NAMES[w.caught[0]!] ?? '星图', w.caught[0] === 'lit' ? 30 : 44)],
  [/biaoti_xt_ysz$/, (w) => words(w, '星图', 44)],
] satisfies readonly Rule[];
