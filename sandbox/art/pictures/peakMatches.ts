import { overPeak } from './choose';
import { type Colour, dim, GOLD, lit } from '../colours';
import { piece } from '../frames';
import { drawFunction } from '../functions';
import { formOf } from '../items/forms';
import { cast } from '../letters';
import { box, oval, type Pen } from '../Pen';
import { icon, type Rule, sketch, square } from '../sketch';

/** A ribbon over a round of a bracket. */
const ribbon = (tone: Colour) => (pen: Pen) =>
  pen.flat(box(0, 6, 664, 46, 10), pen.blend(0, `${tone}/0.1`, `${tone}/0.95`, `${tone}/0.95`, `${tone}/0.1`)) +
  pen.flat(box(60, 6, 544, 2), pen.blend(0, `${GOLD}/0`, GOLD, `${GOLD}/0`)) + pen.flat(box(60, 50, 544, 2), pen.blend(0, `${GOLD}/0`, GOLD, `${GOLD}/0`));

/** A head that nobody wears: a question while it is open who comes, a line where nobody does. */
const nobody = (isOpen: boolean) => (pen: Pen) =>
  pen.solid(oval(50, 50, 44), '#2b3160', { line: 3, ink: '#6a74b8', edge: 4 }) +
  (isOpen ? cast(pen, '?', 50, 50, 56, '#ffe492', '#3a2418') : cast(pen, '空', 50, 50, 44, '#b9bfe0', '#1b2047'));

/** Where a player of the auditions goes on to. */
const stamp = (text: string, tone: Colour) => (pen: Pen) =>
  pen.solid(box(3, 3, 106, 36, 9), tone, { line: 2.4, ink: dim(tone, 0.5), edge: 3 }) +
  pen.words(text, 56, 29, 22, { colour: lit(tone, 0.85), ink: dim(tone, 0.65), line: 1.4 });

/** A sign on a round ground: it was right, or wrong. */
const verdict = (way: string, tone: Colour) => (pen: Pen) =>
  pen.solid(oval(50, 50, 44), tone, { line: 3, edge: 5 }) + pen.stroke(way, '#fff6dc', 12);

/** Pictures of the course and the matches of the peak championship, and of predictions. */
export default [
  [/^peak12$/, (w) => square(w, 88, nobody(false))],
  [/^peak52$/, (w) => square(w, 88, nobody(true))],
  [/^peak21$/, (w) => sketch(w, 664, 58, ribbon('#a8602a'))],
  [/^peak22$/, (w) => sketch(w, 664, 58, ribbon('#3f5fb0'))],
  [/^peak71$/, (w) => piece(w, 'row-ink', 664, 92)],
  [/^peak72$/, (w) => piece(w, 'tab-ink-off', 664, 92)],
  [/^peak11$/, (w) => sketch(w, 112, 42, stamp('胜者组', '#c8433a'))],
  [/^peak9$/, (w) => sketch(w, 112, 42, stamp('败者组', '#3f6fb8'))],
  [/^peak10$/, (w) => sketch(w, 112, 42, stamp('淘汰', '#7a7684'))],
  [/^peak13$/, (w) => sketch(w, 572, 288, overPeak('等待开赛'))],
  [/^peak14$/, (w) => sketch(w, 572, 288, overPeak('暂无对阵'))],
  [/^peak69$/, (w) => icon(w, 52, (pen) => drawFunction(pen, 'tasks'))],
  [/^peak70$/, (w) => icon(w, 52, (pen) => drawFunction(pen, 'explore'))],
  [/^peak41$/, (w) => square(w, 52, verdict('M28 52L44 67L73 34', '#3f9a3a'))],
  [/^peak42$/, (w) => square(w, 52, verdict('M33 33L67 67M67 33L33 67', '#c4403a'))],
  [/^peak47$/, (w) => sketch(w, 112, 42, stamp('未猜中', '#7a7684'))],
  [/^champion_tab_btn_15$/, (w) => icon(w, 84, (pen) => drawFunction(pen, 'chat'))],
  [/^peak60$/, (w) => icon(w, 84, (pen) => drawFunction(pen, 'book'))],
  [/^peak_cup$/, (w) => icon(w, 150, (pen) => formOf('trophy')(pen, { tone: '#8a5a2b', accent: '#fff0b0', metal: GOLD, rank: 3 }))],
] satisfies readonly Rule[];
