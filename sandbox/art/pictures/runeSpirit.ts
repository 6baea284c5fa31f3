/*
 * Draws the pillar a rune spirit stands in, the dark space behind the pillars, a band that fades
 * at its ends and the chapter titles. Each rule fixes the size of its picture and hands a pen to
 * one drawing function, whose coordinates are written for exactly that size. Layers are joined as
 * text in painting order, so what comes later in a sum covers what comes before.
 */
import { dim, GOLD, lit } from '../colours';
import { box, oval, type Pen, range, star } from '../Pen';
import { words } from '../signs';
import { type Rule, sketch } from '../sketch';

const STONE = '#6f73a8';
const RUNE = '#8fe6ff';
const LINE = '#17143a';

/**
 * Each sign is drawn around its own origin and stays within 7 to either side and 11 up or down, so
 * it can be set down by its middle.
 */
const SIGNS = ['M-7 -9H7M0 -9V9M-6 2L6 8', 'M-7 -8L7 8M7 -8L-7 8M0 -11V11', 'M-6 -9V9M6 -9V9M-6 0H6'];

/** Sealed stone with a window of light, in which its spirit stands. */
const pillar = (pen: Pen) => {
  // Five runes share three signs, so the fourth and fifth repeat the first two. Their line at y
  // 281 lies between the lower edge of the window at 262 and the foot block at 296.
  const rune = (x: number, i: number) => pen.at(x, 281, pen.stroke(SIGNS[i % SIGNS.length]!, RUNE, 3, 0.95));
  const foot = pen.solid('M10 350L26 316H166L182 350Q96 374 10 350Z', dim(STONE, 0.3), { line: 3, ink: LINE, edge: 4 }) +
    pen.solid(box(24, 296, 144, 26, 8), STONE, { line: 3, ink: LINE, edge: 3 });
  // The body ends at y 300, 4 below the top of the block it stands on, and is painted after it,
  // which hides the joint.
  const body = pen.solid('M34 300V70Q34 22 96 12Q158 22 158 70V300Z', STONE, { line: 3, ink: LINE, edge: 5, paint: pen.blend(0, dim(STONE, 0.25), lit(STONE, 0.2), dim(STONE, 0.35)) });
  // The window keeps 16 from the body's edge on either side, which leaves a frame of stone around
  // the light.
  const light = pen.solid('M50 262V84Q50 44 96 36Q142 44 142 84V262Z', '#2a2a6a', { line: 2.4, ink: LINE, edge: 3, paint: pen.bloom(0.5, 0.55, 0.7, '#7fd0ff', '#4a5fc0', '#221d58') });
  return pen.halo(96, 170, 92, RUNE, 0.35) + foot + body + light + range(5).map((i) => rune(48 + 24 * i, i)).join('') +
    pen.gem(96, 20, 15, GOLD, { sides: 6, line: 2.6 });
};

/** Darkness beyond the world: stars, drifting rocks, and the ring on which the pillars stand. */
const beyond = (pen: Pen) => {
  const sky = pen.flat(box(0, 0, 720, 1560), pen.blend(90, '#1a1440', '#3a2a7a', '#241a58', '#120e30'));
  const stars = pen.seeded('stars', () => range(90).map(() => pen.flat(oval(pen.dice.between(8, 712), pen.dice.between(8, 1552), pen.dice.between(0.8, 2.4)), '#e8e4ff', pen.dice.between(0.25, 0.9))).join(''));
  const clouds = pen.halo(150, 400, 260, '#8a5ad8', 0.5) + pen.halo(600, 640, 280, '#3f7fd8', 0.42) + pen.halo(340, 1040, 360, '#7a4ac8', 0.45);
  // The height is 0.62 of the width, so the circles look like rings lying flat. The middle one
  // alone is gold and thicker.
  const rings = [300, 250, 178].map((size, i) => pen.stroke(oval(360, 890, size, size * 0.62), i === 1 ? GOLD : RUNE, i === 1 ? 3 : 2, 0.45)).join('');
  const slab = pen.solid(oval(360, 904, 324, 204), '#2c2766', { line: 3, ink: LINE, edge: 4, paint: pen.blend(90, '#4a3f98', '#241e58') });
  // Squashed by the same 0.62 as the rings and set on the same middle, so the star lies in their
  // plane. Another factor here would make it seem to tilt out of the floor.
  const seal = pen.at(360, 890, pen.stroke(star(0, 0, 246, 0.5, 6), RUNE, 2.4, 0.3), 0, [1, 0.62]);
  // Odd rocks drift on the right and even ones on the left, which leaves the middle free for the
  // pillars. They are 150 apart, from y 130 down to 1330, so with radii up to 26 they can't touch.
  const rocks = pen.seeded('rocks', () => range(9).map((i) => {
    const x = i % 2 ? pen.dice.between(610, 700) : pen.dice.between(20, 110), y = 130 + i * 150, s = pen.dice.between(10, 26);
    return pen.solid(`M${x - s} ${y}L${x - s * 0.3} ${y - s * 0.7}L${x + s} ${y - s * 0.3}L${x + s * 0.6} ${y + s}L${x - s * 0.5} ${y + s * 0.9}Z`, '#4c4788', { line: 2, ink: LINE, edge: 2.4 });
  }).join(''));
  // The slab must come before the rings and the seal, which are drawn on its surface and would
  // vanish under it. The stars come after the clouds so that the glow doesn't dull them.
  return sky + clouds + stars + rocks + slab + rings + seal;
};

/** A dark band that fades to its ends. */
const band = (pen: Pen) => pen.flat(box(0, 0, 480, 44), pen.blend(0, '#171a3c/0', '#171a3c/0.85', '#171a3c/0.85', '#171a3c/0'));

/**
 * The pattern for titles admits only the digits 1 to 3, which match these entries from the first
 * on.
 */
const CHAPTERS = ['第一章', '第二章', '第三章'];

/** What belongs to the rune spirits. */
export default [
  [/rune_spirit_pillar/, (wish) => sketch(wish, 192, 372, pillar)],
  [/zhandhoubuzheng_jiesuandi/, (wish) => sketch(wish, 480, 44, band)],
  [/rune_spirit_void/, (wish) => sketch(wish, 720, 1560, beyond, 1)],
  [/img_biaoti_biaoti([123])/, (wish) => words(wish, CHAPTERS[Number(wish.caught[0]) - 1]!, 44)],
] satisfies readonly Rule[];
