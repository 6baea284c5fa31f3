import { type Colour, GOLD, lit } from '../colours';
import { drawFunction, type FunctionName } from '../functions';
import { drawWords } from '../marks';
import { oval, type Pen, star } from '../Pen';
import { icon, type Rule, sketch } from '../sketch';

/** What the four pages of the advance tasks are about. */
const PAGES: Readonly<Record<string, FunctionName>> = { zonglan: 'medal', jingji: 'arena', zhandou: 'tower', teshu: 'stars' };

/** The seal of a day is a sun, that of a week has seven stars around it. */
const seal = (isWeek: boolean) => (pen: Pen) => {
  const tone: Colour = isWeek ? '#6a5ad0' : '#e8743a', rays = isWeek ? 7 : 12;
  return pen.flat(oval(50, 50, 50), pen.bloom(0.5, 0.5, 0.5, '#fff2b0/0.9', '#fff2b0/0')) +
    pen.solid(star(50, 50, 47, isWeek ? 0.78 : 0.8, rays), GOLD, { line: 2.4, edge: 3 }) +
    pen.solid(oval(50, 50, 32), tone, { line: 2.4, edge: 3, paint: pen.blend(90, lit(tone, 0.35), tone) }) +
    pen.stroke(oval(50, 50, 27), lit(GOLD, 0.4), 1.6, 0.8);
};

/** All the diamonds that an investment brings. */
const sum = (amount: string) => (pen: Pen) => {
  const { drawing, height } = drawWords(pen, amount, 58);
  return pen.gem(34, 40, 26, '#5ac8f5', { sides: 6, line: 2.6 }) + pen.at(68, 40 - height / 2, drawing);
};

/** What belongs to tasks, and to the investments that are paid by them. */
export default [
  [/img_renwu_huoyuedi(2?)/, (w) => icon(w, 120, seal(!!w.caught[0]))],
  [/icon_lilian_([a-z]+)_(?:xuanzhong_)?ysz/, (w) => (PAGES[w.caught[0]!] ? icon(w, 84, (pen) => drawFunction(pen, PAGES[w.caught[0]!]!)) : null)],
  [/img_touzijijin_(\d+)/, (w) => sketch(w, 260, 80, sum(w.caught[0]!))],
] satisfies readonly Rule[];
