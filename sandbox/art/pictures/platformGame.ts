/*
 * Draws the tiles, doors and key of a platform game from simple shapes. Tiles fill a field of 100
 * by 100, the gate and the hut one of 100 by 140. Both of these take their open state first and
 * return a function of the pen, which lets a rule pass them to sketch and lets card shrink the
 * closed form into a picture for choosing a game.
 */
import { dim, GOLD, lit } from '../colours';
import { box, oval, type Pen, polygon, range } from '../Pen';
import { type Rule, sketch, square } from '../sketch';

const EARTH = '#a9713f';
const GRASS = '#6fbf3f';
const WOOD = '#b97f45';

/**
 * There is no outline, and the five flecks stay clear of the edges, so neighbouring tiles join
 * without a seam. A fleck is 1.3 times as wide as high: 9 becomes 11.7 by 9.
 */
const earth = (pen: Pen) =>
  pen.flat(box(0, 0, 100, 100), EARTH) + pen.flat(box(0, 0, 100, 100), pen.blend(90, `${lit(EARTH, 0.1)}/0.5`, `${dim(EARTH, 0.2)}/0.5`)) +
  [[20, 24, 9], [66, 18, 6], [48, 56, 11], [82, 66, 7], [18, 80, 8]].map(([x, y, r]) => pen.flat(oval(x!, y!, r! * 1.3, r!), dim(EARTH, 0.22), 0.7)).join('');

/**
 * The dark fringe hangs 6 lower than the bright one and shows beneath it as a shadow. Each fringe
 * has the same height at x = 0 and x = 100, which makes a row of tiles run on unbroken.
 */
const ground = (pen: Pen) =>
  earth(pen) + pen.flat('M0 0H100V26Q92 40 84 28Q76 42 66 28Q58 40 50 28Q40 44 32 28Q24 40 16 28Q8 40 0 26Z', dim(GRASS, 0.35)) +
  pen.flat('M0 0H100V20Q92 34 84 22Q76 36 66 22Q58 34 50 22Q40 38 32 22Q24 34 16 22Q8 34 0 20Z', GRASS) + pen.flat(box(0, 0, 100, 7), lit(GRASS, 0.45));

const plank = (pen: Pen) =>
  pen.solid(box(0, 2, 100, 26, 4), WOOD, { line: 2, edge: 3 }) + pen.stroke('M8 12H58M70 18H94', dim(WOOD, 0.35), 2.4, 0.7) +
  [12, 88].map((x) => pen.ball(x, 14, 4, GOLD, 1.4)).join('');

/**
 * Each thorn has a strip 25 wide with 1 left free on either side. The tips alternate between 58
 * and 66, and the bases stand on the tile's lower edge.
 */
const thorns = (pen: Pen) =>
  range(4).map((i) => pen.solid(polygon([[i * 25 + 1, 100], [i * 25 + 12.5, 58 + (i % 2) * 8], [i * 25 + 24, 100]]), '#8a5fb0', { line: 2, edge: 2.4 })).join('');

/**
 * The key is built upright around 0, 0, so ring, shaft and teeth turn together by 24 when it is
 * moved to the middle.
 */
const key = (pen: Pen) =>
  pen.halo(50, 50, 48, '#ffe27a', 0.8) +
  pen.at(50, 50, pen.tube('M0 -4V38M0 24H14M0 36H12', GOLD, 8) + pen.tube(oval(0, -20, 15), GOLD, 8), 24);

const frame = (pen: Pen, tone: string) =>
  pen.solid('M10 140V44Q10 8 50 8Q90 8 90 44V140Z', tone, { edge: 5 }) + pen.stroke('M20 138V46Q20 18 50 18Q80 18 80 46V138', lit(tone, 0.4), 2.4, 0.8);

/**
 * Both states fill the same arch, so the doorway does not shift when one picture replaces the
 * other.
 */
const gate = (isOpen: boolean) => (pen: Pen) =>
  frame(pen, '#6a74b8') +
  (isOpen
    ? pen.flat('M22 140V48Q22 20 50 20Q78 20 78 48V140Z', pen.blend(90, '#fff6d0', '#ffd25a', '#ff9a5a')) + pen.spark(50, 70, 24, '#ffffff', 0.9)
    : pen.solid('M22 140V48Q22 20 50 20Q78 20 78 48V140Z', WOOD, { line: 2, edge: 3 }) + pen.stroke('M50 22V140M24 62H76M24 104H76', dim(WOOD, 0.45), 3) +
      pen.ball(50, 84, 9, GOLD, 2) + pen.flat(oval(50, 82, 2.6), '#2a1a20') + pen.flat(box(48.8, 83, 2.4, 6), '#2a1a20'));

/**
 * When open, the door leaf lies to the right and covers part of the dark opening. The knob and the
 * blue drop belong to the closed door only.
 */
const toilet = (isOpen: boolean) => (pen: Pen) =>
  pen.solid('M14 140V36H86V140Z', WOOD, { edge: 4 }) + pen.solid('M4 38L50 8L96 38Z', '#c8553a', { edge: 4 }) +
  (isOpen ? pen.flat(box(26, 50, 48, 90, 4), '#3a2418') + pen.solid(box(62, 46, 26, 94, 3), lit(WOOD, 0.2), { line: 2, edge: 2 })
    : pen.solid(box(26, 50, 48, 90, 4), lit(WOOD, 0.25), { line: 2, edge: 3 }) + pen.ball(66, 100, 4, GOLD, 1.4)) +
  (isOpen ? '' : pen.flat('M50 62Q58 74 50 84Q42 74 50 62Z', '#4a8fd8') + pen.flat(oval(50, 80, 6.4), '#4a8fd8'));

/**
 * Expects a drawing 100 wide and 140 high. At 0.56 it becomes 56 by 78.4, and the offset of 22
 * centres it across the card.
 */
const card = (draw: (pen: Pen) => string, tone: string) => (pen: Pen) =>
  pen.solid(box(4, 4, 92, 92, 20), tone, { edge: 4 }) + pen.at(22, 10, draw(pen), 0, 0.56) + pen.stroke(box(9, 9, 82, 82, 16), lit(tone, 0.5), 2, 0.8);

/** The platform game: its ground, what stands on it, and its picture in the choice of games. */
export default [
  [/^cl_(earth|ground)$/, (w) => square(w, 60, w.caught[0] === 'earth' ? earth : ground)],
  [/^cl_(plank|thorns)$/, (w) => square(w, 60, w.caught[0] === 'plank' ? plank : thorns)],
  [/^cl_key$/, (w) => square(w, 48, key)],
  [/^cl_(gate|toilet)(_open)?$/, (w) => sketch(w, 100, 140, (w.caught[0] === 'gate' ? gate : toilet)(!!w.caught[1]))],
  [/^casual_game_(\d)$/, (w) => square(w, 110, w.caught[0] === '1' ? card(gate(false), '#8a5fd0') : card(toilet(false), '#5a9bd0'))],
] satisfies readonly Rule[];
