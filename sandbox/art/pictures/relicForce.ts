import { dim, GOLD, lit } from '../colours';
import { chest } from '../kitChest';
import { box, oval, type Pen, range } from '../Pen';
import { icon, type Rule, type Sketch, sketch, square, type Wish } from '../sketch';

/** Of the three boxes that stars open. */
export const BOXES: Readonly<Record<string, string>> = { lan: '#3f7fd0', zi: '#8f56d0', cheng: '#e08a2c' };
const HARD: Readonly<Record<string, string>> = { emeng: '#a8323a', kunnan: '#6a3fae', jiandan: '#2f8f6a' };
const PALE = '#b9b2e6';

const boxed = (wish: Wish, isOpen: boolean) =>
  sketch(wish, 96, 96, (pen) => chest(isOpen, dim(BOXES[wish.caught[0]!]!, isOpen ? 0.35 : 0)).draw(pen));

const FLAME = 'M50 14Q72 38 72 62Q72 88 50 88Q28 88 28 62Q28 48 39 40Q40 52 48 54Q43 32 50 14Z';

/** What tells each strange fire from the others. */
const signs: Readonly<Record<string, (pen: Pen, colour: string) => string>> = {
  307: () => '',
  308: (pen, colour) => pen.stroke('M26 62Q8 58 6 36Q22 40 30 52M74 62Q92 58 94 36Q78 40 70 52', colour, 6),
  309: (pen, colour) => pen.flat('M50 90Q20 92 10 68Q30 66 42 78ZM50 90Q80 92 90 68Q70 66 58 78Z', colour),
  310: (pen, colour) => pen.stroke(oval(50, 56, 40), colour, 5),
  311: (pen, colour) => pen.stroke('M78 22L92 6M88 40L98 30M62 12L70 2', colour, 6),
  312: (pen, colour) => pen.flat(box(32, 88, 36, 9, 3), colour) + pen.stroke('M30 90V30Q30 6 50 6Q70 6 70 30V90', colour, 5),
};

/** An empty place shows which fire belongs there. */
const shadow = (wish: Wish) => square(wish, 80, (pen) => pen.flat(FLAME, PALE) + (signs[wish.caught[0]!]?.(pen, PALE) ?? ''));

/** The fires themselves, by item: their kind and colour. */
const fires: Readonly<Record<string, readonly [kind: number, colour: string]>> = {
  400210: [307, '#f0582a'], 400211: [308, '#ffa02a'], 400212: [309, '#f04a7a'], 400213: [310, '#58b83a'], 400214: [311, '#9a5af0'], 400220: [312, '#3aa0e8'],
};

const fire = (wish: Wish) => icon(wish, 96, (pen) => {
  const [kind, colour] = fires[wish.caught[0]!]!;
  return signs[kind]!(pen, lit(colour, 0.25)) + pen.solid(FLAME, colour, { line: 3, edge: 3, paint: pen.blend(90, lit(colour, 0.3), dim(colour, 0.2)) }) +
    pen.flat('M50 52Q62 64 60 74Q58 84 50 84Q42 84 40 74Q40 66 50 52Z', lit(colour, 0.72));
});

/** The dish that a fire burns in. */
const dish = (wish: Wish) => square(wish, 112, (pen) =>
  pen.solid(oval(50, 50, 47), '#2b2450', { line: 3, edge: 3, paint: pen.bloom(0.5, 0.42, 0.6, '#5a4aa0', '#2f2760', '#1c1640') }) + pen.stroke(oval(50, 50, 43), GOLD, 3) +
  range(8).map((i) => pen.at(50, 50, pen.gem(0, -43, 3.4, '#ff9a4a', { sides: 6, line: 1 }), 45 * i)).join(''));

/** The ground of a boss in a list, in the colour of his difficulty. */
const ground = (wish: Wish): Sketch => sketch(wish, 208, 92, (pen) => {
  const colour = HARD[wish.caught[0]!]!;
  return pen.solid(box(2, 2, 204, 88, 14), dim(colour, 0.3), { line: 3, edge: 3, paint: pen.blend(0, dim(colour, 0.15), dim(colour, 0.6)) }) +
    pen.stroke(box(6, 6, 196, 80, 10), lit(colour, 0.35), 2, 0.7);
});

/** Pictures of the relic force and of the boss behind it, by name. */
export default [
  [/icon_baoxiang_(lan|zi|cheng)$/, (w) => boxed(w, false)],
  [/tianxuanzhizhan_bx_(lan|zi|cheng)$/, (w) => boxed(w, true)],
  [/yongzheshilian_(emeng|kunnan|jiandan)diban$/, ground],
  [/(?:\/|small_item_)(4002(?:1[0-4]|20))$/, fire],
  [/img_zfzd_di$/, dish],
  [/img_zfzd_(\d+)$/, shadow],
] satisfies readonly Rule[];
