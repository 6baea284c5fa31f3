/*
 * Paints the pictures of the league: badges and names of its tiers, tabs, ways into appointed
 * fights and small icons. The rules at the end match the name, and its captured parts look up a
 * sign, a word or a set of colours in the tables. Badges and tier names draw on the same table of
 * fields, so a tier keeps its colours in both. The name of a tier comes from the game's rows.
 */
import { type Colour, dim, GOLD, lit } from '../colours';
import { fit } from '../fit';
import { drawFunction } from '../functions';
import { thumb } from '../heroWindow';
import { formOf } from '../items/forms';
import { cast } from '../letters';
import { drawCamp } from '../marks';
import { type Pen, oval, range, star } from '../Pen';
import { rowsOf } from '../rows';
import { words } from '../signs';
import { icon, type Rule, sketch, square, type Wish } from '../sketch';

/** The battlefields, the lowest first, and the cloud top: their letter, their metal and their field. */
const FIELDS: Readonly<Record<string, readonly [letter: string, metal: Colour, field: Colour]>> = {
  1: ['铜', '#c98a5a', '#6a4238'], 2: ['银', '#cdd8e8', '#44618c'], 3: ['金', GOLD, '#8a4a1e'],
  4: ['耀', '#8fe0ea', '#3a3f9c'], 5: ['王', '#ffcf52', '#a82c38'], 99: ['云', '#ffe9a8', '#5a4ac0'],
};

/** A shield between wings; the higher, the more feathers, stones and light. */
const badge = (type: string) => (pen: Pen) => {
  // The cloud top has type 99 but counts as rank 6, one above the highest battlefield. An unlisted
  // type borrows the look of the first field.
  const [letter, metal, field] = FIELDS[type] ?? FIELDS[1]!, rank = type === '99' ? 6 : Number(type);
  // Feathers point left from their root and fan downwards: turns of 38, 14, -10 and -34 degrees,
  // each a little lighter.
  const feather = (i: number) => pen.at(0, 0, pen.solid('M0 0Q-16 -11 -34 -5Q-22 9 0 8Z', lit(metal, 0.25 + i * 0.08), { line: 1.6, edge: 1.8 }), 38 - i * 24);
  // Rank 1 has one feather a side, ranks 2 and 3 have three, and from rank 4 on there are four,
  // the limit. Side 1 is the left wing; -1 mirrors it to the right.
  const wing = (side: 1 | -1) => pen.at(50 - side * 20, 60, range(Math.min(4, 1 + Math.floor(rank / 2) + (rank > 1 ? 1 : 0))).map(feather).join(''), 0, [side * 0.84, 0.84]);
  // Rays begin at rank 4, the crown below at rank 5, and the spark on the shield already at rank
  // 3.
  const rays = rank > 3 ? pen.halo(50, 50, 50, lit(metal, 0.3), 0.75) +
    range(14).map((i) => pen.at(50, 52, pen.flat('M-2.2 -28L0 -47L2.2 -28Z', lit(metal, 0.5), 0.75), (i * 360) / 14)).join('') : '';
  const crown = rank < 5 ? '' : pen.solid('M34 21L29 4L41 12L50 0L59 12L71 4L66 21Z', metal, { line: 1.8, edge: 2 }) + pen.gem(50, 13, 3.6, field, { sides: 6, line: 1.2 });
  return rays + wing(1) + wing(-1) + pen.solid('M50 16L78 25V52Q77 77 50 90Q23 77 22 52V25Z', metal, { line: 2.4, edge: 3.4 }) +
    pen.solid('M50 25L70 31V52Q69 70 50 80Q31 70 30 52V31Z', field, { line: 1.6, edge: 3 }) +
    cast(pen, letter, 50, 51, 29, '#fff6d4', dim(field, 0.6)) + crown + (rank > 2 ? pen.spark(71, 28, 6, '#ffffff') : '');
};

/** The colours of words that name a tier. */
const gilt = (type: number): [Colour, Colour, Colour] => {
  const [, metal, field] = FIELDS[type] ?? FIELDS[1]!;
  // From light to dark, the order in which the words of a tier name receive them.
  return [lit(metal, 0.8), metal, dim(field, 0.35)];
};

const cup = (pen: Pen) => formOf('trophy')(pen, { tone: '#8a5a2b', accent: '#fff0b0', metal: GOLD, rank: 3 });
const keep = (pen: Pen, isOn: boolean) =>
  pen.solid(star(50, 52, 44, 0.5, 5), isOn ? GOLD : '#e8dcc0', { line: 4, edge: 4 }) + (isOn ? pen.shine(40, 40, 10, 6) : '');

/**
 * The keys are the parts of names that the rule for ways captures; a new key has to be added to
 * that pattern as well.
 */
const APPOINTED: Readonly<Record<string, readonly [sign: string, word: string]>> = {
  fqyz: ['battle', '发起约战'], yzjl: ['notice', '约战记录'], sclb: ['stars', '收藏列表'],
};

/**
 * Two rules lead here, one for each group of names, and a new key must stand in one of their
 * patterns.
 */
const TABS: Readonly<Record<string, readonly [sign: string, word: string]>> = {
  swjj: ['arena', '竞技'], zszd: ['stars', '云顶'], jcss: ['play', '赛事'], zzsd: ['shop', '商店'], ryzs: ['ranking', '荣誉'],
  yzdt: ['battle', '大厅'], yzxx: ['mail', '约战'], yzlx: ['play', '录像'], yzph: ['ranking', '排行'],
  zzzl: ['gift', '战令'], zhizundiantang: ['champion', '殿堂'], rongyu: ['medal', '收藏'],
};

/** A tab of the bar: the sign of where it leads, and its word. */
const tab = (wish: Wish) => {
  // The second capture is the 2 that may follow the key. It marks the chosen tab and changes only
  // the colour of the word.
  const [sign, word] = TABS[wish.caught[0] ?? ''] ?? ['arena', ''], isOn = !!wish.caught[1];
  return sketch(wish, 103, 132, (pen) => pen.at(13, 8, fit(pen, drawFunction(pen, sign)), 0, 0.77) +
    pen.words(word, 51, 116, 24, { colour: isOn ? '#ffe492' : '#e8dcc8', line: 0 }));
};

/** A way of the appointed fights: a round sign over its words. */
const way = (wish: Wish) => {
  // The pattern allows a 2 here but does not capture it, so both states of a way look alike.
  const [sign, word] = APPOINTED[wish.caught[0] ?? ''] ?? ['battle', ''];
  return sketch(wish, 190, 136, (pen) => pen.at(50, 2, fit(pen, drawFunction(pen, sign)), 0, 0.9) +
    pen.words(word, 95, 116, 26, { colour: '#5a4534', line: 0 }));
};

/** The pictures of the league of platforms. */
export default [
  [/^icon_yeqian_(swjj|zszd|jcss|zzsd|ryzs|yzdt|yzxx|yzlx|yzph)(2)?(?:_ysz)?$/, tab],
  [/^img_yuezhan_(fqyz|yzjl|sclb)2?(?:_ysz)?$/, way],
  [/^icon_(?:yeqian|huodong)_(zzzl|zhizundiantang|rongyu)(2)?(?:_ysz)?$/, tab],
  [/^tier_name_(\d+)$/, (w) => {
    // A tier without a row gets an empty name and the colours of the first field instead of
    // failing.
    const { TierName = '', TierType = 1 } = rowsOf('PlatformLeagueTier')[w.caught[0]!] ?? {};
    return words(w, String(TierName), 44, gilt(Number(TierType)));
  }],
  [/^tier_(\d+)$/, (w) => square(w, 240, badge(w.caught[0]!))],
  [/swjjc_jifen$/, (w) => icon(w, 44, cup)],
  [/swjjc_dianzan(2?)$/, (w) => icon(w, 40, (pen) => (w.caught[0] ? thumb(pen) : thumb(pen, '#f3e6c8', '#c9b48a')))],
  [/swjjc_shoucang(2?)$/, (w) => icon(w, 40, (pen) => keep(pen, !!w.caught[0]))],
  [/swjjc_fenxiang$/, (w) => icon(w, 40, (pen) => drawFunction(pen, 'share'))],
  [/swjjc_tiaozhan_(\d)$/, (w) => square(w, 52, (pen) => pen.flat(oval(50, 50, 48), '#1b1030', 0.5) + drawCamp(pen, Number(w.caught[0])))],
] satisfies readonly Rule[];
