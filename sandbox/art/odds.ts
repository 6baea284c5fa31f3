/*
 * Holds drawings for pictures whose names follow no common scheme, and the table that ties them to
 * those names. Each rule pairs a pattern with a function that gets the wish, whose caught list
 * holds the groups of the pattern from index 0. Small functions here turn a tone or a path into a
 * drawing that needs only a pen, and square, icon or sketch then give it the size of the wished
 * picture. Patterns without ^ or $ match anywhere in a name, so a short one such as the last can
 * reach far more names than it seems.
 */
import { dim, GOLD, INK, lit, STEEL } from './colours';
import { piece, small, speltFrame } from './frames';
import { drawFunction } from './functions';
import { type FormName, formOf } from './items/forms';
import { cast } from './letters';
import { rankColour } from './marks';
import { box, oval, type Pen, star } from './Pen';
import { gradeLetters, gradeOf, gradeTone } from './grades';
import { salePicture } from './salePicture';
import { icon, type Rule, sketch, square, type Wish } from './sketch';
import { words } from './signs';
import { drawSign } from './skills/signs';
import { flag, spoils, teamTab, verdict } from './verdicts';

/**
 * Takes form and tone first and returns what a rule needs. The skull rule can therefore call it
 * once when the module loads, while the chest rules call it for each wish, as their tone depends
 * on the name.
 */
const thing = (form: FormName, tone: string) => (wish: Wish) =>
  icon(wish, 84, (pen) => formOf(form)(pen, { tone, accent: GOLD, metal: GOLD, rank: 2 }));

/** A sign that is struck through where it is switched off: its name ends in a 2. */
const switched = (draw: (pen: Pen) => string) => (wish: Wish) =>
  square(wish, 64, (pen) =>
    /2$/.test(wish.name) ? `<g opacity="0.5">${draw(pen)}</g>` + pen.stroke('M14 86L86 14', INK, 15) +
      pen.stroke('M14 86L86 14', '#e8483c', 8) : draw(pen));

/**
 * Each sound wave is stroked in ink at 12 and again in gold at 6, which leaves an outline of 3 on
 * either side. It keeps to a field of 100, like the bar from 14, 86 to 86, 14 that switched lays
 * across it.
 */
const loudspeaker = (pen: Pen) =>
  pen.solid('M10 36H30L56 12V88L30 64H10Z', STEEL, { edge: 4 }) +
    ['M68 34Q80 50 68 66', 'M80 22Q100 50 80 78'].map((d) => pen.stroke(d, INK, 12) + pen.stroke(d, GOLD, 6)).join('');

/**
 * Bubble and tail are one closed path, so no outline runs between them. The mouth comes second, or
 * the bubble would cover it.
 */
const mouth = (pen: Pen) =>
  pen.solid('M14 22Q14 12 26 12H74Q86 12 86 22V60Q86 70 74 70H50L30 90V70H26Q14 70 14 60Z', '#fff6e4', { edge: 4 }) +
  pen.solid('M28 40Q50 50 72 40Q68 60 50 60Q32 60 28 40Z', '#a83a3a', { line: 2.6, edge: 0 });

/** The ground that an attack covers. */
const reach = (d: string) => (pen: Pen) => pen.flat(d, '#ff5a3c', 0.28) + pen.stroke(d, '#ff8a5c', 3, 0.9);

/** The ring under the feet of a fighter. */
const ring = (tone: string) => (pen: Pen) =>
  pen.flat(oval(85, 44, 80, 39), tone, 0.28) + pen.stroke(oval(85, 44, 78, 37), dim(tone, 0.35), 7, 0.9) +
    pen.stroke(oval(85, 44, 78, 37), lit(tone, 0.25), 3.5) + pen.stroke(oval(85, 44, 62, 28), lit(tone, 0.4), 1.6, 0.7);

/** A place where nobody stands. */
const free = (pen: Pen) => pen.flat(oval(52, 26, 48, 22), '#10163a', 0.35) + pen.stroke(oval(52, 26, 46, 20), '#ffeebc', 2.5, 0.75);

/** What somebody stands on. */
const pedestal = (pen: Pen) =>
  pen.halo(210, 50, 200, '#ffe08a', 0.6) + pen.solid('M30 60V86Q210 140 390 86V60Z', dim(GOLD, 0.25), { edge: 4 }) +
  pen.solid(oval(210, 58, 180, 40), lit(GOLD, 0.2), { edge: 5 }) + pen.stroke(oval(210, 58, 140, 29), dim(GOLD, 0.45), 4) +
    pen.at(210, 58, pen.flat(star(0, 0, 88, 0.5, 8), '#fff2c0', 0.8), 0, [1, 0.22]);

/**
 * The shape points up around the zero point and is turned there before it moves to the middle, 50,
 * 50. So a turn of 0 points up and 180 points down without leaving its place.
 */
const arrow = (tone: string, turn: number) => (wish: Wish) =>
  square(wish, 40, (pen) => pen.at(50, 50, pen.solid('M0 -42L36 -4H16V40H-16V-4H-36Z', tone, { line: 4, edge: 4 }), turn));

/** How a team of several has come out: won, lost, or still to fight. */
const outcomes: Readonly<Record<string, (pen: Pen) => string>> = {
  // The keys are the very words that the pattern of the rule catches. A word added to the pattern
  // alone would find no function here, and the call would fail. Victory takes the gold and the ink
  // that cast has by default.
  sheng: (pen) => cast(pen, '胜', 50, 50, 84),
  // Passes its own ink, as cast would otherwise derive one by darkening the pale blue.
  bai: (pen) => cast(pen, '败', 50, 50, 84, '#c9d3ea', '#2a3152'),
  huo: (pen) => drawFunction(pen, 'battle'),
};
/**
 * The lighter ring at radius 36 lies well inside the disc of 46. Its rule passes red for sheng and
 * blue for the only other word that the pattern allows, bai.
 */
const medal = (tone: string) => (pen: Pen) =>
  pen.solid(oval(50, 50, 46), tone, { line: 4, edge: 5 }) + pen.stroke(oval(50, 50, 36), lit(tone, 0.45), 2.5, 0.8);

/** Pictures whose names follow no pattern. */
export const odds: readonly Rule[] = [
  [/pifushangcheng_pz/, (w) => words(w, '精品', 34)],
  [/fashion_act(\w+?)_(\d+)_(\d+)/, salePicture],
  [/sstz_level_([SAB]+)/, gradeLetters],
  [/sstz_level_(\d)/, (w) => gradeLetters({ ...w, caught: [gradeOf(w.caught[0]!)] })],
  [/sstz_box_([SAB]+)/, (w) => thing('chest', gradeTone(w.caught[0]!))(w)],
  [/jiesuan_(shengli|shibai)_/, verdict],
  [/jiesuan_(hondi|landi)/, flag],
  [/zdjs_diban/, spoils],
  [/biandui(xuanzhon)?(\d)/, teamTab],
  [/(?:^|_)(?:chest|baoxiang)(?:_|$)/, (w) => thing('chest', /open/.test(w.name) ? '#e8a33a' : '#9b6a45')(w)],
  [/zuduijingjichang_(sheng|bai)di/, (w) => square(w, 48, medal(w.caught[0] === 'sheng' ? '#b8463a' : '#55618c'))],
  [/(?:jingjichang|zhengbasai)_(sheng|bai|huo)/, (w) => square(w, 40, outcomes[w.caught[0]!]!)],
  [/wuhun_(lan|zi|cheng|hong|fen|jin|xuancai)kong/, (w) => speltFrame({ ...w, caught: ['', w.caught[0]!.replace('xuancai', 'huancai')] })],
  [/_taizi/, (w) => sketch(w, 420, 130, pedestal)],
  [/wjxx_yingyue/, switched((pen) => drawSign(pen, 'song', '#4a86c8'))],
  [/wjxx_yingxiao/, switched(loudspeaker)],
  [/wjxx_yuying/, switched(mouth)],
  [/arraySys_60/, (w) => sketch(w, 70, 70, reach(box(2, 2, 66, 66, 8)))],
  [/arraySys_61/, (w) => sketch(w, 300, 300, reach(oval(150, 150, 146)))],
  [/jjc_anbgdb_17/, arrow('#e8483c', 180)],
  [/jjc_anbgdb_18/, arrow('#58c436', 0)],
  [/yingxiongzhanwei(\d+)/, (w) => sketch(w, 170, 88, ring(rankColour(Number(w.caught[0]))))],
  [/_kongwei/, (w) => sketch(w, 104, 52, free)],
  [/zhandhoubuzheng_shuxingkuang/, small('slot', 52, 52)],
  [/benfuzhengbasai_touxiangkuang/, small('slot', 52, 52)],
  [/zhandhoubuzheng_zhu$/, small('star-on', 26, 26)],
  [/antbbt/, (w) => sketch(w, 122, 170, (pen) => pen.halo(61, 85, 60, '#ffe27a', 0.8))],
  [/_team$/, (w) => icon(w, 64, (pen) => drawFunction(pen, 'friends'))],
  [/public_force/, (w) => icon(w, 64, (pen) => drawFunction(pen, 'power'))],
  [/guaiwu/, thing('skull', '#d8483c')],
  [/yaochihuanjing_shuxing(\d)/, (w) => piece(w, `badge-${['blue', 'red', 'purple', 'green'][Number(w.caught[0]) - 1]}`, 72, 28)],
  [/weishoucang/, small('star-off')],
  [/(?:tubiaokluang|lanke)$/, small('slot', 104, 104)],
  [/daojuzhezao/, small('notice', 104, 104)],
  [/_xian$/, small('line', 640, 12)],
  [/(?:mingci|timebg|btm_chapter|baidi_\d+|^di_\d+|anbg|anbtbg)/, (w) => piece(w, 'row', 420, 72)],
];
