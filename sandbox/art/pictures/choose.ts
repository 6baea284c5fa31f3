/*
 * Draws the emblems of six grades, notices over a mountain peak, pennants for winning and losing,
 * and a few buttons. The rules at the end catch a grade or a key word from the picture's name. Key
 * words are looked up in NOTES and WAYS, whose keys must match the words that the patterns admit.
 * An emblem takes its colours from GRADES and its letter from the ranking rows, then adds parts as
 * the grade rises.
 */
import { dim, GOLD, lit } from '../colours';
import { drawFunction } from '../functions';
import { cast } from '../letters';
import { oval, type Pen, range, star } from '../Pen';
import { rowsOf } from '../rows';
import { icon, type Rule, sketch, square } from '../sketch';

/** From the first grade to the last: its metal, its field and its stones. */
const GRADES = [
  { metal: '#b98a62', field: '#5d4a52', stone: '#9fd6a0' },
  { metal: '#c3cede', field: '#3f5f8c', stone: '#7fd0ff' },
  { metal: GOLD, field: '#2f7a63', stone: '#9ff0c8' },
  { metal: '#ffd45a', field: '#6a3a9c', stone: '#e29cff' },
  { metal: '#ffcf52', field: '#b0342f', stone: '#ffb070' },
  { metal: '#ffe48a', field: '#1f2a78', stone: '#8ff6ec' },
] as const;

/** The first letter of the grade in a rosette; each grade adds petals, wings, a crown and rays. */
const emblem = (grade: number) => (pen: Pen) => {
  // The same grade is used in two ways: less 1 as a place in GRADES, and as it is for the key of
  // the row. Without a row the letter is empty.
  const { metal, field, stone } = GRADES[grade - 1]!, letter = String(rowsOf('TXRankingGrade')[grade]?.Name ?? '')[0] ?? '';
  // The 16 rays are 22.5 degrees apart and fill the circle; they start at grade 5.
  const rays = grade > 4 ? pen.halo(50, 50, 50, stone, 0.8) + range(16).map((i) => pen.at(50, 50, pen.flat('M-2.4 -30L0 -49L2.4 -30Z', lit(metal, 0.5), 0.8), i * 22.5)).join('') : '';
  const feather = (turn: number, size: number) =>
    pen.at(0, 0, pen.solid(`M0 0Q${-size * 0.5} ${-size * 0.34} ${-size} ${-size * 0.1}Q${-size * 0.6} ${size * 0.28} 0 ${size * 0.22}Z`, lit(metal, 0.35), { line: 1.6, edge: 1.8 }), turn);
  // Feathers number one less than the grade and stop at 4, so grade 2 has one and grades 5 and 6
  // both have four. They point left as drawn, so side 1 is the left wing and -1 mirrors it for the
  // right.
  const wing = (side: 1 | -1) => pen.at(50 + side * -24, 58, range(Math.min(4, grade - 1)).map((i) => feather(44 - i * 24, 25 + grade)).join(''), 0, [side, 1]);
  // At 30.5 from the middle the stones sit on the metal rim, outside the field of radius 27.
  const ring = range(8).map((i) => pen.at(50, 50, pen.gem(0, -30.5, 2.7, stone, { sides: 6, line: 1.1 }), i * 45)).join('');
  const crown = grade < 4 ? '' : pen.solid('M35 19L30 3L41 10L50 -2L59 10L70 3L65 19Z', metal, { line: 1.8, edge: 2 }) + pen.gem(50, 12, 3.6, stone, { sides: 6, line: 1.2 });
  const ribbon = grade < 2 ? '' : pen.solid('M32 78L26 97L38 91L50 96L62 91L74 97L68 78Z', dim(field, 0.05), { line: 1.8, edge: 2.4 });
  // Rays, wings and ribbon go beneath the rosette, which hides their inner ends; the crown goes
  // over it. The rosette has 8 points at grade 1 and 18 at grade 6.
  return rays + (grade > 1 ? wing(1) + wing(-1) : '') + ribbon + pen.solid(star(50, 50, 38, 0.9, 6 + 2 * grade), metal, { line: 2.2, edge: 3 }) +
    pen.solid(oval(50, 50, 27), field, { line: 1.6, edge: 4 }) + pen.stroke(oval(50, 50, 23.5), lit(metal, 0.4), 1.3) + ring +
    cast(pen, letter, 50, 50, 33, '#fff6d4', dim(field, 0.65)) + crown + (grade > 2 ? pen.spark(71, 30, 6, '#ffffff') : '');
};

/** What a contest says of itself while there is no match. */
const NOTES: Readonly<Record<string, string>> = {
  xcdfsswkq: '下届巅峰赛尚未开启', blbswks: '本轮比赛尚未开始', bcdfsswrw: '本届巅峰赛未入围', lddfsjjks: '巅峰赛即将开始',
};

/** Its words on a ribbon, over the peak that all want to reach. */
export const overPeak = (text: string) => (pen: Pen) => {
  // The snow caps repeat the upper corners of the mountain, 236, 62 and 326, 40, so they must move
  // along with it.
  const peak = pen.solid('M120 232L236 62L282 118L326 40L452 232Z', '#7f8fd0', { line: 4, edge: 6 }) +
    pen.flat('M236 62L262 94L246 110L232 96L214 112L206 106Z', '#f4f8ff') + pen.flat('M326 40L362 96L340 118L322 98L302 122L290 108L286 112Z', '#ffffff');
  const flag = pen.solid('M324 42V-2', '#8a5a2b', { line: 3 }) + pen.solid('M326 0L368 12L326 26Z', GOLD, { line: 2.4, edge: 2.4 });
  // Up to 10 letters keep the full size of 46; 11 shrink to about 43 to stay on the ribbon.
  // Counting from the middle letter centres the line on 286: with 9 letters the first lies near
  // 91.
  const size = Math.min(46, 470 / text.length), letters = [...text].map((letter, i) => cast(pen, letter, 286 + (i - (text.length - 1) / 2) * size * 1.06, 238, size, '#fff2c8', '#4a2410'));
  // Flag and peak move down together, and the ribbon is drawn after them to cover the foot of the
  // mountain.
  return pen.halo(286, 120, 210, '#ffe3a0', 0.5) + pen.at(0, 14, flag + peak) + pen.solid('M8 206H564L538 240L564 274H8L34 240Z', '#a8402e', { line: 4, edge: 5 }) + letters.join('');
};

/** Hangs beside who has won, or lost. */
const pennant = (hasWon: boolean) => (pen: Pen) => {
  // One flag decides the cloth, the bar and the word, so the two pennants differ in nothing but
  // colours and letter.
  const colour = hasWon ? '#c8392e' : '#6a7090';
  return pen.solid('M10 10H74V92L42 74L10 92Z', colour, { line: 3, edge: 4 }) + pen.solid('M4 4H80V16H4Z', hasWon ? GOLD : '#b9bfd4', { line: 2.4, edge: 2.4 }) +
    cast(pen, hasWon ? '胜' : '败', 42, 44, 42, hasWon ? '#fff0b8' : '#e4e8f6', dim(colour, 0.7));
};

/** Where the buttons beside a contest's chat lead. */
const WAYS: Readonly<Record<string, string>> = { jingcai: 'dice', jaingli: 'gift', liaotian: 'chat' };

/** Pictures of the matches for ranks, by name. */
export default [
  [/choose_grade_([1-6])/, (w) => square(w, 240, (pen) => pen.at(5, 7, emblem(Number(w.caught[0]))(pen), 0, 0.9))],
  [/(?:liudaodianfeng|lddf)_(xcdfsswkq|blbswks|bcdfsswrw|lddfsjjks)/, (w) => sketch(w, 572, 288, overPeak(NOTES[w.caught[0]!]!))],
  [/zhengbasai_(shengli|shibai)/, (w) => sketch(w, 84, 98, pennant(w.caught[0] === 'shengli'))],
  [/btn_tianxuanzhizhan_(jingcai|jaingli|liaotian)/, (w) => icon(w, 84, (pen) => drawFunction(pen, WAYS[w.caught[0]!]!))],
] satisfies readonly Rule[];
