import { overPeak } from './choose';
import { dim, GOLD, lit } from '../colours';
import { formOf } from '../items/forms';
import { drawFunction } from '../functions';
import { cast } from '../letters';
import { oval, type Pen, star } from '../Pen';
import { icon, type Rule, sketch, square } from '../sketch';

/** How the season calls its parts, by how many are left. */
const SLOGANS: Readonly<Record<string, string>> = { 0: '群雄逐鹿', 4: '问鼎巅峰', 8: '双线突围', 16: '十六强开战' };

const cup = (pen: Pen, isWon: boolean) =>
  formOf('trophy')(pen, isWon ? { tone: '#8a5a2b', accent: '#fff0b0', metal: GOLD, rank: 3 } : { tone: '#3a4068', accent: '#6a74a8', metal: '#565f92', rank: 1 });

/** The number of a place on a rosette. */
const place = (no: string) => (pen: Pen) => {
  const metal = { 1: '#ffd45a', 2: '#cfdcf0', 3: '#e0a070' }[no] ?? '#8f9cd8';
  return pen.solid(star(50, 50, 47, 0.86, 12), metal, { line: 4, edge: 4 }) + pen.solid(oval(50, 50, 33), dim(metal, 0.45), { line: 2, edge: 3 }) +
    cast(pen, no, 50, 50, 50, lit(metal, 0.8), dim(metal, 0.8));
};

/** Who has won a match, and who has not. */
const outcome = (hasWon: boolean) => (pen: Pen) => [...(hasWon ? '胜利' : '失败')].map((letter, i) =>
  cast(pen, letter, 22 + 40 * i, 24, 40, hasWon ? GOLD : '#a9b6dc', hasWon ? '#6a2410' : '#1d2348')).join('');

/** Words that fly over a battle, or are kept from it. */
const comments = (isOn: boolean) => (pen: Pen) => {
  const tone = isOn ? '#3f8fe0' : '#5b6186';
  return pen.solid('M14 22Q14 12 24 12H76Q86 12 86 22V62Q86 72 76 72H46L28 90V72H24Q14 72 14 62Z', tone, { line: 4, edge: 5 }) +
    cast(pen, '弹', 50, 42, 46, isOn ? '#ffffff' : '#c3bfdd', dim(tone, 0.6)) +
    (isOn ? '' : pen.stroke('M12 88L88 8', '#2a1a20', 13) + pen.stroke('M12 88L88 8', '#e8483c', 8));
};

/** The ring of a choice, and its tick in the colour of a side. */
const chosen = (no: string) => (pen: Pen) => {
  const tone = { 4: '#4a9be8', 5: '#e8584c' }[no] ?? '#3a4068';
  return pen.solid(oval(50, 50, 42), GOLD, { line: 4, edge: 4 }) + pen.solid(oval(50, 50, 31), tone, { line: 2, edge: 3 }) +
    (no === '3' ? '' : pen.stroke('M34 52L46 64L68 38', '#2a1a20', 14) + pen.stroke('M34 52L46 64L68 38', '#ffffff', 9));
};

/** A bag of luck: a large one of gold thread, a smaller one. */
const bag = (isGreat: boolean) => (pen: Pen) =>
  formOf('pouch')(pen, isGreat ? { tone: '#e0483c', accent: GOLD, metal: GOLD, rank: 5 } : { tone: '#4a86c8', accent: '#ffe9a8', metal: '#cfdcf0', rank: 3 });

/** Pictures of the peak championship that several of its windows share. */
export default [
  [/^peak1([67])$/, (w) => icon(w, 48, (pen) => cup(pen, w.caught[0] === '7'))],
  [/^peak5([56])$/, (w) => square(w, 64, comments(w.caught[0] === '5'))],
  [/^star_king_(win|lose)$/, (w) => sketch(w, 84, 48, outcome(w.caught[0] === 'win'))],
  [/^peak3([345])$/, (w) => square(w, 48, chosen(w.caught[0]!))],
  [/^(champion_tab_btn_15|choose_btn_guessRew)$/, (w) => icon(w, 84, (pen) => drawFunction(pen, w.caught[0] === 'choose_btn_guessRew' ? 'gift' : 'chat'))],
  [/^peak_fudai([12])$/, (w) => icon(w, 150, bag(w.caught[0] === '1'))],
  [/^pean_num(\d)$/, (w) => square(w, 48, place(w.caught[0]!))],
  [/^peak_push_win_slogin(\d+)$/, (w) => sketch(w, 572, 288, overPeak(SLOGANS[w.caught[0]!] ?? '巅峰对决'))],
] satisfies readonly Rule[];
