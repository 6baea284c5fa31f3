import { GOLD, lit } from './colours';
import { fit } from './fit';
import { drawFunction } from './functions';
import { formOf } from './items/forms';
import { box, oval, type Pen, star } from './Pen';
import { type Sketch, sketch, type Wish } from './sketch';

const SIZE = 72;
const WIDTH = 112;
const HEIGHT = 116;

const stars = (pen: Pen) =>
  pen.solid(star(26, 62, 24, 0.5, 5), GOLD, { edge: 3 }) + pen.solid(star(74, 62, 24, 0.5, 5), GOLD, { edge: 3 }) +
  pen.solid(star(50, 38, 36, 0.5, 5), '#f0763a', { edge: 4 });
const thing = (name: 'ring' | 'pendant') => (pen: Pen) => formOf(name)(pen, { tone: '#58c0a0', accent: '#e8584a', metal: GOLD, rank: 4 });

/** The pages of the hero window by their number. */
const pages: Readonly<Record<string, readonly [string, (pen: Pen) => string]>> = {
  0: ['升级', (pen) => drawFunction(pen, 'power')],
  1: ['升阶', stars],
  3: ['圣装', thing('ring')],
  2: ['图鉴', (pen) => drawFunction(pen, 'heroes')],
  4: ['往事', (pen) => drawFunction(pen, 'book')],
  5: ['神通', (pen) => drawFunction(pen, 'runes')],
  7: ['命格', thing('pendant')],
  9: ['魂魄', (pen) => drawFunction(pen, 'soul')],
  10: ['好感', (pen) => drawFunction(pen, 'heart')],
  11: ['时装', (pen) => drawFunction(pen, 'skins')],
  12: ['天书', (pen) => drawFunction(pen, 'magic')],
  13: ['装备', (pen) => formOf('armour')(pen, { tone: '#5a8ac8', accent: '#e8584a', metal: GOLD, rank: 3 })],
};

/** A tab of the hero window: what it leads to, over its word. The chosen one is larger and golden. */
export function heroTab(wish: Wish): Sketch | null {
  const [number = '', off] = wish.caught;
  const [text, draw] = pages[number] ?? [];
  if (!text || !draw) return null;
  return sketch({ ...wish, name: `hero page ${number}` }, WIDTH, HEIGHT, (pen) => {
    const size = off ? SIZE * 0.9 : SIZE;
    return pen.at((WIDTH - size) / 2, 80 - size, fit(pen, draw(pen)), 0, size / 100) +
      pen.words(text, WIDTH / 2, 106, 23, { colour: off ? '#e8dcc8' : '#ffe492', ink: '#2a1610', line: 2.4 });
  });
}

const gear = ['sword', 'helmet', 'armour', 'boots', 'astrolabe', 'wings'] as const;

/** The shape of what a hero could wear at a place, by its number. */
export const emptyGear = (wish: Wish): Sketch =>
  sketch(wish, 64, 64, (pen) => {
    const art = formOf(gear[Number(wish.caught[0])] ?? 'ring')(pen, { tone: '#8a94d8', accent: '#8a94d8', metal: '#a4aee8', rank: 0 });
    return `<g opacity="0.5">${pen.at(0, 0, fit(pen, art), 0, 0.64)}</g>`;
  });

/** Where he wears it: gold around the four usual pieces, violet around the two that are his own. */
export const gearFrame = (wish: Wish): Sketch =>
  sketch(wish, 84, 84, (pen) => {
    const rim = wish.caught[0] === 'goldframe' ? GOLD : '#b48cf0';
    return pen.flat(box(2, 2, 80, 80, 16), '#140f2a', 0.55) +
      pen.flat(box(4, 4, 76, 76, 14), pen.blend(90, '#3a3f78/0.9', '#1b1f47/0.9')) +
      pen.stroke(box(4, 4, 76, 76, 14), '#1a1030', 7) + pen.stroke(box(4, 4, 76, 76, 14), rim, 3.6) +
      pen.stroke('M12 20Q12 12 20 12H64', lit(rim, 0.7), 2, 0.8);
  });

const grounds: Readonly<Record<string, readonly [string, string]>> = {
  zi: ['#9a62e0', '#3c1f78'], cheng: ['#f4a640', '#7c3a0c'], fen: ['#ff8ad0', '#8a1f5c'], huang: ['#ffe27a', '#9a5a08'],
};

/** What an art lies on that a hero has learnt, by its rarity. */
export const scrollGround = (wish: Wish): Sketch =>
  sketch(wish, 84, 84, (pen) => {
    const [light, deep] = grounds[wish.caught[0] ?? ''] ?? grounds.zi!;
    return pen.flat(box(2, 2, 80, 80, 16), '#140f2a', 0.55) + pen.flat(box(4, 4, 76, 76, 14), pen.blend(90, light, deep)) +
      pen.stroke(box(4, 4, 76, 76, 14), '#1a1030', 7) + pen.stroke(box(4, 4, 76, 76, 14), lit(light, 0.45), 3.6);
  });

const suits = [...'斗时混暴狂神守终杀陷滋锐'];
const suitColours = ['#d8483c', '#3c8ad8', '#8a56c8', '#e07a2c', '#c83c78', '#3ca878', '#5a6ad0', '#5a5468', '#a82c3c', '#b8862c', '#5aa040', '#3ca0b0'];

/** A suit of god equipment, by its number: the first sign of its name on its colour. */
export const suitSign = (wish: Wish): Sketch =>
  sketch(wish, 40, 40, (pen) => {
    const at = Number(wish.caught[0]) - 1;
    return pen.solid(oval(20, 20, 17), suitColours[at] ?? GOLD, { edge: 2.4 }) + pen.words(suits[at] ?? '', 20, 28, 21, { line: 1.4 });
  });

/** A padlock in a field of 100. */
const padlock = (isOpen: boolean) => (pen: Pen) =>
  pen.tube(isOpen ? 'M30 50V34A20 20 0 0 1 68 26' : 'M30 50V34A20 20 0 0 1 70 34V50', '#c8d0e8', 10) +
  pen.solid(box(18, 46, 64, 46, 9), isOpen ? '#8a94b8' : GOLD, { edge: 4 }) +
  pen.flat(oval(50, 64, 7), '#2a1a20') + pen.flat('M46 66H54L57 82H43Z', '#2a1a20');

export const thumb = (pen: Pen, hand = GOLD, cuff = '#8ab4f0') =>
  pen.solid('M40 46L54 8Q70 6 68 24L64 40H88Q96 42 94 52L88 82Q85 90 76 90H40Z', hand, { edge: 4 }) + pen.solid(box(10, 44, 22, 46, 6), cuff, { edge: 3 });

const signs: Readonly<Record<string, (pen: Pen) => string>> = {
  lock: padlock(false),
  unlock: padlock(true),
  card: (pen) => formOf('card')(pen, { tone: '#4a86c8', accent: GOLD, metal: GOLD, rank: 3 }),
  model: (pen) => drawFunction(pen, 'heroes'),
  favor: (pen) => drawFunction(pen, 'heart'),
  like: (pen) => thumb(pen),
  story: (pen) => drawFunction(pen, 'book'),
  stamp: (pen) => pen.at(0, 100, thumb(pen), 0, [1, -1]),
  voice: (pen) => pen.solid('M14 38H32L54 18V82L32 62H14Z', GOLD, { edge: 4 }) + pen.stroke('M64 36Q74 50 64 64M74 24Q94 50 74 76', '#ffe492', 7),
};

/** A small round switch over a scene. */
export const roundSign = (wish: Wish): Sketch | null => {
  const draw = signs[wish.caught[0] ?? ''];
  return draw
    ? sketch(wish, 64, 64, (pen) =>
      pen.flat(oval(32, 33, 30), '#140f2a', 0.5) + pen.flat(oval(32, 32, 28), pen.blend(90, '#4a5294', '#1b1f47')) +
      pen.stroke(oval(32, 32, 28), '#1a1030', 5) + pen.stroke(oval(32, 32, 28), GOLD, 2.6) +
      pen.at(15, 15, fit(pen, draw(pen)), 0, 0.34))
    : null;
};

/** A piece would make its hero stronger, or weaker. */
export const change = (wish: Wish): Sketch =>
  sketch(wish, 40, 44, (pen) => {
    const isUp = wish.caught[0] === 'shang';
    const arrow = pen.solid('M20 4L36 22H27V39H13V22H4Z', isUp ? '#3fa83a' : '#d8483a', { line: 2.6, edge: 2 });
    return isUp ? arrow : pen.at(0, 44, arrow, 0, [1, -1]);
  });
