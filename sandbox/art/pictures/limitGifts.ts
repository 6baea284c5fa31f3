/*
 * Draws gift and pack pictures by matching a name against a table of rules. What the pattern's
 * groups caught picks the colour, size or words, and the makers above the table return a function
 * of the pen, which sketch is given.
 */
import { dim, GOLD, lit } from '../colours';
import { drawWords } from '../marks';
import { box, oval, type Pen } from '../Pen';
import { type Rule, sketch, square } from '../sketch';
import { words } from '../signs';

const TONES = ['#c8433a', '#d98a2a', '#4f9a6a', '#7a5fd0'] as const;
/**
 * A name that is missing here makes its rule return null. The last pattern also fits digits, as in
 * xianshilibao_80_ysz, but digits have no entry here.
 */
const NAMES: Readonly<Record<string, string>> = { xinrui: '新锐', shengxing: '升阶', lingchong: '灵宠', fashen: '秘宝' };

const arrow = (tone: string) => (pen: Pen) => pen.solid('M3 10H27V3L45 14L27 25V18H3Z', tone, { line: 2.4, edge: 2 });

/** The shelf on which a pack lies, a gem at each end. */
const shelf = (width: number, height: number) => (pen: Pen) =>
  pen.solid(box(4, 4, width - 8, height - 8, 26), '#2b2350', { edge: 5, paint: pen.blend(90, '#4a3f8a/0.86', '#1c1740/0.92') }) +
  pen.stroke(box(10, 10, width - 20, height - 20, 21), GOLD, 3) + pen.stroke(`M40 ${height - 34}H${width - 40}`, lit(GOLD, 0.3), 2, 0.5) +
  [24, width - 24].map((x) => pen.gem(x, height / 2, 12, '#d8483c', { sides: 6, line: 2.4 })).join('');

/** How much more a pack is worth, on a ribbon. */
const discount = (percent: string) => (pen: Pen) => {
  const { drawing, width, height } = drawWords(pen, `超值${percent}%`, 40);
  // One tail is drawn for the right and mirrored about 160, the middle: x 96 to 156 lands at 256
  // to 316 and at 4 to 64. The band from 28 to 292 comes later and covers their inner ends.
  return [-1, 1].map((side) => pen.at(160, 0, pen.solid('M96 24H156L142 46L156 68H96Z', '#9c2f2a', { edge: 3 }), 0, [side, 1])).join('') +
    pen.solid(box(28, 10, 264, 62, 10), '#d8483c', { edge: 4 }) + pen.stroke(box(34, 16, 252, 50, 7), lit(GOLD, 0.2), 2.4) +
    pen.at(160 - width / 2, 41 - height / 2, drawing);
};

/** What belongs to gifts and packs that are there for a while. */
export default [
  [/xianshizengli_jiantou0(\d)/, (w) => sketch(w, 48, 28, arrow(w.caught[0] === '1' ? '#67bd42' : GOLD))],
  [/xianshilibao_(?:sange|(sige))/, (w) => (w.caught[0] ? sketch(w, 690, 376, shelf(690, 376)) : sketch(w, 600, 262, shelf(600, 262)))],
  [/xianshilibao_fenye(\d)/, (w) => {
    // Pages count from 1 and the tones repeat: page 4 takes index 3, while page 5 gives 4 % 4 and
    // starts again at the first.
    const tone = TONES[(Number(w.caught[0]) - 1) % TONES.length]!;
    return sketch(w, 158, 124, (pen) =>
      pen.solid(box(3, 3, 152, 118, 14), tone, { edge: 4, paint: pen.blend(90, lit(tone, 0.25), dim(tone, 0.45)) }) +
      pen.stroke(box(8, 8, 142, 108, 10), lit(GOLD, 0.2), 2.4) + pen.flat(oval(79, 50, 60, 34), pen.bloom(0.5, 0.5, 0.5, '#ffffff/0.35', '#ffffff/0')));
  }],
  [/xianshilibao_(\d+)_ysz/, (w) => sketch(w, 320, 84, discount(w.caught[0]!))],
  [/xianshilibao_yuan/, (w) => square(w, 36, (pen) => pen.stroke('M24 14L50 48L76 14M50 48V90M26 56H74M26 72H74', '#5a2c0c', 11))],
  [/xianshilibao_(\w+)_ysz/, (w) => (NAMES[w.caught[0]!] ? words(w, NAMES[w.caught[0]!]!, 42) : null)],
] satisfies readonly Rule[];
