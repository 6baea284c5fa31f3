/*
 * Draws the faces of a die and three signs for the fields of a board: a coin, a flag for the start
 * and a die in a glow for luck. The die takes its number from the picture's name and looks up its
 * eyes in a table, while the field signs are fixed drawings chosen by which group of the pattern
 * has matched. The coin has no group of its own and is what remains when neither of the others
 * matched.
 */
import { GOLD, lit } from '../colours';
import { formOf } from '../items/forms';
import { box, oval, type Pen } from '../Pen';
import { icon, type Rule, square } from '../sketch';

/**
 * The outer places both lie 21 from the middle, which keeps the eyes symmetrical.
 */
const [LOW, MID, HIGH] = [29, 50, 71];
/** Where the eyes of a die lie, by its number. */
const EYES: readonly (readonly (readonly [number, number])[])[] = [
  [], [[MID, MID]], [[LOW, LOW], [HIGH, HIGH]], [[LOW, LOW], [MID, MID], [HIGH, HIGH]],
  [[LOW, LOW], [HIGH, LOW], [LOW, HIGH], [HIGH, HIGH]], [[LOW, LOW], [HIGH, LOW], [MID, MID], [LOW, HIGH], [HIGH, HIGH]],
  [[LOW, LOW], [HIGH, LOW], [LOW, MID], [HIGH, MID], [LOW, HIGH], [HIGH, HIGH]],
];

/**
 * The single eye of a 1 is red and larger, 13 against 8.5. A number without an entry in EYES gives
 * a blank face.
 */
const side = (num: number) => (pen: Pen) =>
  pen.solid(box(8, 8, 84, 84, 20), '#fff6e0', { edge: 5 }) + pen.stroke(box(15, 15, 70, 70, 14), GOLD, 2.4, 0.8) +
  (EYES[num] ?? []).map(([x, y]) => pen.ball(x, y, num === 1 ? 13 : 8.5, num === 1 ? '#d8402f' : '#3a3f8a', 1.6)).join('');

const coin = (pen: Pen) =>
  pen.ball(50, 50, 40, GOLD, 4) + pen.stroke(oval(50, 50, 31), lit(GOLD, 0.5), 3) +
  pen.solid('M33 30L42 38H58L67 30L69 52Q69 70 50 72Q31 70 31 52Z', '#b5651d', { line: 2.4, edge: 3 }) +
  pen.flat(oval(42, 51, 3.6), '#2a1a20') + pen.flat(oval(58, 51, 3.6), '#2a1a20') + pen.flat(oval(50, 61, 5, 3.8), '#2a1a20');

const start = (pen: Pen) =>
  pen.tube('M28 92V14', '#c79a52', 6) +
  pen.solid('M32 14Q50 4 62 14T90 14V52Q74 62 62 52T32 52Z', '#d8402f', { edge: 4, inside: pen.stroke('M32 33Q50 23 62 33T90 33', '#ffe492', 5) }) +
  pen.ball(28, 12, 6, GOLD, 2);

const luck = (pen: Pen) => pen.halo(50, 50, 50, '#fff0a0', 0.9) + formOf('dice')(pen, { tone: '#8a4fd0', accent: GOLD, metal: GOLD, rank: 4 });

/** The round of islands: its die, and what lies on the islands. */
export default [
  [/wwtxd_miracle(\d)/, (w) => square(w, 100, side(Number(w.caught[0])))],
  [/gridIcon\/(?:(start)|(luck)|coin)$/, (w) => icon(w, 84, w.caught[0] ? start : w.caught[1] ? luck : coin)],
] satisfies readonly Rule[];
