/*
 * Draws the tall back and the low front of the weekly card, and sets the words that go with them.
 * The back and front are separate pictures of equal width, so a figure can stand between them.
 * Both are asked for with emptied hints, so no wished size gets through to sketch. The captions
 * are picked by the digit in the picture's name, counted from 1.
 */
import { dim, GOLD, lit } from '../colours';
import { box, oval, type Pen, range, star } from '../Pen';
import { type Rule, sketch } from '../sketch';
import { words } from '../signs';

const WIDE = 720;
const HIGH = 1130;
const FRONT = 100;
const NIGHT = '#17162c';
/**
 * Digit 1 takes the first entry. A 0 or a digit above 3 finds nothing and falls back to the plain
 * word given in the rule.
 */
const NAMES = ['高级周卡', '尊贵周卡', '缤纷直购'];
const PROMISES = ['七日连赠　天天有礼', '一次买齐　立得全部'];
/**
 * Used for the filled card and for its three strokes, so they stay in line. It keeps 16 from the
 * sides, which leaves room for the outer half of the widest stroke, 6.
 */
const SHAPE = `M60 24H660Q704 24 704 68V1070Q704 1114 660 1114H60Q16 1114 16 1070V68Q16 24 60 24Z`;

/** A night of black and gold: a wheel of stars behind whoever stands there, and a golden rim. */
function back(pen: Pen): string {
  const ray = (i: number) => pen.at(360, 330, pen.flat('M-10 -90L0 -430L10 -90Z', '#ffdf9a', i % 2 ? 0.07 : 0.13), i * 15);
  const ring = (radius: number, width: number, see: number) => pen.stroke(oval(360, 330, radius), GOLD, width, see);
  // The stars run midway between the rings of 252 and 220. Every third one is large, which makes 8
  // of the 24.
  const marks = range(24).map((i) => pen.at(360, 330, pen.flat(star(0, -236, i % 3 ? 5 : 11, 0.4, 4), '#ffe7a8', i % 3 ? 0.6 : 0.95), i * 15)).join('');
  // A fixed scatter: i = 5 gives x 55, y 455. No y goes past 559, so the lights keep to the upper
  // half.
  const lights = range(46).map((i) => pen.spark(30 + ((i * 137) % 660), 40 + ((i * 83) % 520), 2 + (i % 5) * 1.3, '#fff0c4', 0.5)).join('');
  const inside = pen.flat(box(0, 0, WIDE, HIGH), pen.blend(90, '#2a2348', NIGHT, '#0f0e1e')) + pen.halo(360, 330, 380, '#e8a93a', 0.42) +
    range(24).map(ray).join('') + ring(252, 4, 0.85) + ring(220, 2, 0.6) + ring(180, 6, 0.3) + marks + lights;
  // Drawn for the upper left corner; the turns of 90, 180 and -90 bring its arms round to the
  // others.
  const corner = (x: number, y: number, turn: number) =>
    pen.at(x, y, pen.solid('M0 0H92Q66 12 60 30Q44 22 30 30Q22 44 30 60Q12 66 0 92Z', GOLD, { line: 2.4, edge: 3 }) + pen.gem(20, 20, 9, '#8a5cf0', { sides: 6, line: 2 }), turn);
  // Three strokes on one path, each narrower and lighter than the last, look like a rounded golden
  // bar.
  return pen.solid(SHAPE, NIGHT, { line: 4, edge: 0, inside }) + pen.stroke(SHAPE, dim(GOLD, 0.35), 12) + pen.stroke(SHAPE, GOLD, 7) + pen.stroke(SHAPE, lit(GOLD, 0.7), 2) +
    corner(12, 20, 0) + corner(708, 20, 90) + corner(708, 1118, 180) + corner(12, 1118, -90);
}

/** Clouds of gold before the feet, so that the paper below has a shore. */
const front = (pen: Pen) => pen.clip(box(20, 0, WIDE - 40, FRONT), range(12).map((i) => pen.solid(oval(30 + i * 60, 74 + (i % 3) * 10, 58), i % 2 ? '#3a2f5c' : '#4a3a70', { line: 2.4, edge: 4 }) +
  pen.stroke(`M${i * 60 - 2} ${70 + (i % 3) * 10}A32 32 0 0 1 ${i * 60 + 62} ${70 + (i % 3) * 10}`, GOLD, 3, 0.9)).join(''));

/** Pictures of the weekly cards and of a server's first gifts, by name. */
export default [
  [/^week_card_back$/, (w) => sketch({ ...w, hints: {} }, WIDE, HIGH, back, 1.5)],
  [/^week_card_front$/, (w) => sketch({ ...w, hints: {} }, WIDE, FRONT, front)],
  [/^img_zhouka_meisuzi(\d)$/, (w) => words(w, NAMES[Number(w.caught[0]) - 1] ?? '周卡', 60)],
  [/^img_kaifuzhuanxiang_title$/, (w) => words(w, '开服专享礼', 60)],
  [/^img_zhouka_biaoti(\d)$/, (w) => words(w, PROMISES[Number(w.caught[0]) - 1] ?? '', 27, ['#fff9ec', '#e8d4ff', '#2a1a50'])],
] satisfies readonly Rule[];
