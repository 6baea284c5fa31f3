/*
 * Draws wheels of light, the sockets on them, and the bones and step gems that go with them. The
 * rules at the end turn part of a picture's name into a tone, a rank or a position. A position is
 * looked up in the item rows to find a bone, which is then handed on to the common item painter as
 * if its number had been caught from the name.
 */
import { dim, GOLD, INK, lit } from '../colours';
import { speltFrame } from '../frames';
import { rankColour } from '../marks';
import { oval, type Pen, range } from '../Pen';
import { item } from '../portraits';
import { rowsOf } from '../rows';
import { type Rule, sketch, square, type Wish } from '../sketch';

/**
 * The rule for wheels admits just these four names, so a new wheel needs an entry here as well as
 * in its pattern.
 */
const TONES: Readonly<Record<string, string>> = { canglong: '#3fa7a0', xuanwu: '#5a7ad8', zhuque: '#e0683c', baihu: '#b9b3d8' };
const SIDE = 640;
const MIDDLE = SIDE / 2;

/**
 * A turn is a fraction of the full circle, clockwise from the top: 0.25 gives the point straight
 * to the right of the middle.
 */
const onRing = (turn: number, r: number) => [MIDDLE + Math.sin(turn * 2 * Math.PI) * r, MIDDLE - Math.cos(turn * 2 * Math.PI) * r] as const;

/** A wheel of light with places around its middle. */
const wheel = (tone: string) => (pen: Pen) => {
  const pale = lit(tone, 0.55);
  const rings = [304, 262, 150, 96].map((r, i) => pen.stroke(oval(MIDDLE, MIDDLE, r), pale, i % 2 ? 2 : 4, 0.55)).join('');
  // Each fourth of the 48 marks is longer and thicker, which makes 12 long ones reaching 298, just
  // within the outer ring at 304.
  const marks = range(48).map((i) => {
    const [x1, y1] = onRing(i / 48, 268), [x2, y2] = onRing(i / 48, i % 4 ? 280 : 298);
    return pen.stroke(`M${x1} ${y1}L${x2} ${y2}`, pale, i % 4 ? 2 : 4, 0.5);
  }).join('');
  const rays = range(6).map((i) => pen.at(MIDDLE, MIDDLE, pen.flat('M-26 -100L0 -258L26 -100Z', tone, 0.26) + pen.stroke('M0 -100V-250', pale, 2, 0.5), i * 60)).join('');
  return pen.halo(MIDDLE, MIDDLE, 320, tone, 0.5) + pen.flat(oval(MIDDLE, MIDDLE, 304), dim(tone, 0.78), 0.5) + rays + rings + marks;
};

/** Where a bone is set: plain, of silver, and of gold with a glow. */
const socket = (rank: number) => (pen: Pen) => {
  // Ranks count from 1, and one beyond the list falls back to gold. The glow starts at rank 3.
  const rim = ['#a9825a', '#b9c2e8', GOLD][rank - 1] ?? GOLD;
  return pen.flat(oval(50, 50, 49), INK) + pen.flat(oval(50, 50, 46.5), pen.blend(60, lit(rim, 0.6), rim, dim(rim, 0.4))) +
    pen.flat(oval(50, 50, 40), pen.bloom(0.5, 0.4, 0.7, '#3b4380', '#20265a', '#161a3c')) +
    (rank > 2 ? pen.halo(50, 50, 38, GOLD, 0.4) : '') + pen.stroke(oval(50, 50, 34), rim, 1.4, 0.5);
};

/** The bone that belongs to a position. */
const boneOf = (pos: number) => Object.entries(rowsOf('ItemData')).find(([, row]) => row.RelaKey?.Limit?.includes(pos))?.[0] ?? '';

/** Pictures about the circles of bones, by name. */
export default [
  [/sxcc_(canglong|xuanwu|zhuque|baihu)$/, (w) => sketch(w, SIDE, SIDE, wheel(TONES[w.caught[0]!]!), 1.5)],
  [/sxcc_daojudikuang(\d)/, (w) => square(w, 112, socket(Number(w.caught[0])))],
  [/sxcc_gray(\d\d)/, (w) => item({ ...w, caught: [boneOf(Number(w.caught[0]))] }, 96)],
  [/pinzhikuang_xiao(yuan_)(\w+)$/, speltFrame],
  [/dunwei_(\d+)$/, (w) => square(w, 60, (pen) => pen.gem(50, 50, 42, rankOf(w), { sides: 8 }))],
] satisfies readonly Rule[];

/**
 * Two steps share a rank: 1 and 2 give 2, 3 and 4 give 3. It can stand below the rules because
 * they call it while drawing, after the module has been set up.
 */
const rankOf = ({ caught: [step = '1'] }: Wish) => rankColour(Math.ceil(Number(step) / 2) + 1);
