/*
 * Draws the posters, titles, day cards and calendar leaves for merged servers. The word caught
 * from a picture's name looks up its title and, for the ground posters, its height; a word without
 * an entry gets an empty title or a height of 200.
 */
import { GOLD, lit, PAPER, RANKS } from '../colours';
import { drawWords } from '../marks';
import { box, oval } from '../Pen';
import { words } from '../signs';
import { icon, number, type Rule, sketch, type Wish } from '../sketch';
import { poster } from '../views';

const NAMES: Readonly<Record<string, string>> = { shop: '合服特卖', exchange: '合服兑换', signin: '合服签到', goals: '七日目标' };
/** What is wider or narrower than the others. */
const HEIGHTS: Readonly<Record<string, number>> = { signin: 330, goals: 150 };

/**
 * Copies the wish and replaces the text among its hints, so the other hints still reach the
 * poster. An empty text overrides one that the wish brought along.
 */
const named = (wish: Wish, text: string): Wish => ({ ...wish, hints: { ...wish.hints, text } });

/** What belongs to the events of merged servers. */
export default [
  [/ground_merge_(\w+)/, (w) => poster(named(w, ''), 600, HEIGHTS[w.caught[0]!] ?? 200)],
  [/words_merge_(\w+)/, (w) => words(w, NAMES[w.caught[0]!] ?? '', 46)],
  [/entry_merge_(\w+)/, (w) => poster(named(w, NAMES[w.caught[0]!] ?? ''), 600, 230)],
  [/half_merge_(\w+)/, (w) => poster(named(w, NAMES[w.caught[0]!] ?? ''), 290, 230, 0.04)],
  [/hefuqingdian_(\d)/, (w) => {
    // Two digits share a rank colour: 2 and 3 give index 1, 8 and 9 give 4. An index beyond the
    // list falls back to the first colour.
    const tone = RANKS[number(w.caught[0]) >> 1] ?? RANKS[0];
    return sketch(w, 124, 188, (pen) =>
      pen.solid(box(3, 3, 118, 182, 14), PAPER, { line: 2.4, edge: 3, paint: pen.blend(90, lit(tone, 0.75), lit(tone, 0.3)) }) +
      pen.stroke(box(8, 8, 108, 172, 10), GOLD, 2.4) + pen.flat(oval(62, 92, 52, 52), pen.bloom(0.5, 0.5, 0.5, '#ffffff/0.6', '#ffffff/0')));
  }],
  // A leaf of the calendar.
  [/qirimubiao_day(\d)/, (w) => icon(w, 64, (pen) => {
    // Drawn first because its measured size is needed to centre it at 50, 66, the middle of the
    // paper left between the red band's foot at 40 and the sheet's foot at 92.
    const { drawing, width, height } = drawWords(pen, w.caught[0]!, 52, ['#ffffff', '#ffe7a0', '#7a3020']);
    return pen.solid(box(12, 18, 76, 74, 10), PAPER, { edge: 4 }) + pen.solid(box(12, 18, 76, 22, 8), '#d8483c', { edge: 2 }) +
      [32, 68].map((x) => pen.solid(box(x - 4, 8, 8, 20, 4), GOLD, { edge: 1.6 })).join('') + pen.at(50 - width / 2, 66 - height / 2, drawing);
  })],
] satisfies readonly Rule[];
