/*
 * Draws the soul disk: its starry sky, four coloured rings, the core, the glow and connecting
 * line, and the element and rarity icons that go with it. The digits in a picture's name choose a
 * colour, an emblem or a frame, and numbers outside the tables fall back to a default. Rarity is
 * halved by a shift before the lookup, so 4 and 5 both give purple. Rings and core are stacked
 * from concentric circles, the larger ones first.
 */
import { type Colour, dim, GOLD, INK, lit } from '../colours';
import { piece } from '../frames';
import { drawCamp } from '../marks';
import { box, oval, type Pen, range } from '../Pen';
import { type Rule, sketch, square, type Wish } from '../sketch';

const PALE = '#b9c2ff';
const [WIDE, HIGH] = [720, 1560];
/**
 * Middles are worked out from these sizes but the radii are written out. The halo of 102 just fits
 * the ring's half of 104, and that of 83 the core's 84, so a smaller size would cut them off.
 */
const RING = 208, CORE = 168, LIGHT = 260;
/** All, water, wind, earth and fire, as camps have them. */
const CAMP_OF = [0, 1, 3, 4, 2];
/** By half the rarity, as icons have them. */
const RANKS = ['green', 'blue', 'purple', 'orange', 'red', 'pink', 'gold', 'rainbow'];
/**
 * In the order of the ring numbers, which count from 1.
 */
const TONES: readonly Colour[] = ['#f0763a', '#3ec49a', '#4aa0f0', '#c89a5a'];

/**
 * Takes the size first and returns the function a rule needs, so three sizes share it. The digit
 * goes through CAMP_OF: 2 becomes camp 3 and 4 becomes camp 2, while digits from 5 on give 0.
 */
const element = (size: number) => (w: Wish) => square(w, size, (pen) => drawCamp(pen, CAMP_OF[Number(w.caught[0])] ?? 0));

/** A night full of stars, in which old circles turn. */
const sky = (pen: Pen) => {
  const clouds = ([[120, 420, 300, '#5a4ab8'], [620, 760, 340, '#2f6ab0'], [180, 1100, 320, '#7a3f9a'], [560, 240, 260, '#8a4a98']] as const)
    .map(([x, y, radius, colour]) => pen.halo(x, y, radius, colour, 0.4)).join('');
  // Places come from multiples of two fractions wrapped at the edges, which look scattered but are
  // the same each time. Star 1 stands at about x 445, y 1178.
  const stars = range(170).map((i) => {
    const x = (i * 0.618 * WIDE) % WIDE, y = (i * 0.7548 * HIGH) % HIGH;
    // Every seventeenth star is a large spark, ten among the 170; the others vary in size and
    // strength by their number.
    return i % 17 ? pen.flat(oval(x, y, 0.8 + (i % 4) * 0.5), '#e6e9ff', 0.35 + (i % 5) * 0.12) : pen.spark(x, y, 7 + (i % 6), '#fff3cf');
  }).join('');
  const middle = 780, circles = [120, 250, 330, 460].map((radius, i) => pen.stroke(oval(WIDE / 2, middle, radius), PALE, i % 2 ? 1.2 : 2, 0.16)).join('');
  // 48 marks at 7.5 degrees close the full turn. They start on the circle of radius 330, and every
  // fourth reaches 24 outwards instead of 10, which makes twelve long ones.
  const hours = range(48).map((i) => pen.at(WIDE / 2, middle, pen.stroke(`M0 -330V${i % 4 ? -340 : -354}`, PALE, 1.6, 0.22), i * 7.5)).join('');
  return pen.flat(box(0, 0, WIDE, HIGH), pen.blend(90, '#1a1546', '#2a2260', '#141238')) + clouds + circles + hours + stars;
};

/** A ring of the disk in the colour of its element; pieces lie on its four corners. */
const ring = (place: number) => (pen: Pen) => {
  // A place outside 1 to 4 has no tone and is drawn in gold.
  const tone = TONES[place - 1] ?? GOLD, middle = RING / 2;
  // The band is made of strokes laid over each other at radius 78: ink 13 wide, then gold 8 wide,
  // which leaves 2.5 of ink on both sides. The 24 ticks run from 74 to 82, exactly across the
  // gold.
  return pen.halo(middle, middle, 102, tone, 0.45) +
    pen.flat(oval(middle, middle, 78), pen.bloom(0.5, 0.5, 0.5, `${dim(tone, 0.45)}/0.55`, `${dim(tone, 0.7)}/0.75`)) +
    pen.stroke(oval(middle, middle, 78), INK, 13) + pen.stroke(oval(middle, middle, 78), dim(GOLD, 0.25), 8) +
    pen.stroke(oval(middle, middle, 80), lit(GOLD, 0.4), 2) + pen.stroke(oval(middle, middle, 58), tone, 1.6, 0.6) +
    range(24).map((i) => pen.at(middle, middle, pen.stroke('M0 -74V-82', INK, 2, 0.7), i * 15)).join('');
};

/** What the core turns in. */
const core = (pen: Pen) => {
  const middle = CORE / 2;
  // Discs of radius 70, 67, 58 and 56 each leave a rim of the one beneath, so their order can't be
  // changed. Four lines through the middle, 45 degrees apart, make eight spokes.
  return pen.halo(middle, middle, 83, '#ffe9a8', 0.7) + pen.flat(oval(middle, middle, 70), INK) +
    pen.flat(oval(middle, middle, 67), pen.blend(60, '#fff0bd', GOLD, '#a36c2e')) + pen.flat(oval(middle, middle, 58), dim('#4a3fa0', 0.5)) +
    pen.flat(oval(middle, middle, 56), pen.bloom(0.4, 0.3, 0.8, '#7a6ae0', '#3a3090', '#1e1a58')) +
    range(4).map((i) => pen.at(middle, middle, pen.stroke('M0 -54V54', PALE, 1.4, 0.35), i * 45)).join('') + pen.spark(middle, middle, 16, '#fff3cf');
};

/** A line that is lit; it can be drawn out as long as needed. */
const line = (pen: Pen) =>
  pen.flat(box(0, 0, 64, 16), pen.blend(90, '#ffd66a/0', '#ffd66a/0.5', '#ffd66a/0')) + pen.flat(box(0, 5.5, 64, 5), '#fff3cf');

/** Pictures of soul disks, by name. */
export default [
  [/^ys_ty_(\d)/, element(44)],
  [/^ys_mty_(\d)/, element(56)],
  [/^ys_bty_(\d)/, element(110)],
  [/^com_item_rare_(\d+)/, (w) => piece(w, `rank-${RANKS[Number(w.caught[0]) >> 1] ?? 'green'}`, 120, 120)],
  [/shenpo_xingkong/, (w) => sketch({ ...w, hints: {} }, WIDE, HIGH, sky, 1)],
  [/shenpo_huan(\d)/, (w) => sketch(w, RING, RING, ring(Number(w.caught[0])))],
  [/shenpo_guang/, (w) => sketch(w, LIGHT, LIGHT, (pen) => pen.halo(LIGHT / 2, LIGHT / 2, LIGHT / 2, '#ffd66a', 0.95))],
  [/shenpo_hexin/, (w) => sketch(w, CORE, CORE, core)],
  [/shenpo_xian/, (w) => sketch(w, 64, 16, line)],
] satisfies readonly Rule[];
