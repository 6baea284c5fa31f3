import { BRASS, type Colour, GOLD, mix } from '../colours';
import { drawFunction, functionIn } from '../functions';
import { type Pen, star } from '../Pen';
import { type FormName, formIn, formOf, wordIn } from './forms';
import type { Look } from './Look';
import { signOf } from './signOf';

/** Colours that live together on parchment. */
export const TONES = [
  '#d2463c', '#e8763a', '#eda93a', '#8fb04a', '#4aa56a', '#3a9fa0', '#4c9be0', '#5468c8', '#8a5fd0', '#b8559f',
  '#e2748e',
] as const;

/** What a word says of a colour. */
const speaking: readonly (readonly [RegExp, Colour])[] = [
  [/钻/, '#45b4f4'], [/彩/, '#f2709c'],
  [/赤|红|火|炎|焰|焚|凤|血|朱|霄|狂暴|钥匙$|fire|red/, '#d9483a'],
  [/橙|陨|橘|orange/, '#e8763a'],
  [/金|黄|光|日|阳|沙|gold|yellow/, '#f0b23a'],
  [/青|流云|风|回春|木|翠|草|绿|药|wind|green/, '#4fae78'],
  [/冰|霜|寒|雪|海|水|波|浪|蓝|时空|白玉|blue|ice|water/, '#4ea2e2'],
  [/玄|铁|岩|厚土|土|磐|山(?!花)|iron|earth/, '#7f7f98'],
  [/天罡|星|夜|月|紫|幽|影|暗|命|混乱|purple|dark/, '#8a5fd6'],
  [/桃|梅|花|荷|友情|心|粉|pink/, '#e77a96'],
  [/聚贤|酒|木箱|皮/, '#c2573a'], [/圣/, '#f0b23a'],
];

export interface Thing {
  name?: string;
  kind?: number;
  subKind?: number;
  /** The star rank of the tables, 0 to about 21. */
  rare?: number;
}

/** What the tables' sub-kinds and kinds are where the name does not say it. */
const usual: Record<number, FormName> = {
  301: 'sword', 302: 'armour', 303: 'helmet', 304: 'boots', 105: 'token', 306: 'sword', 307: 'flame', 308: 'feather',
  309: 'flower', 310: 'orb', 311: 'stone', 312: 'lantern',
  901: 'ring', 902: 'necklace', 903: 'mask', 904: 'bracelet', 102: 'gift', 103: 'pouch', 104: 'ticket', 112: 'egg',
  5: 'talisman', 6: 'scroll', 8: 'bone', 10: 'robe', 16: 'soul', 17: 'astrolabe', 18: 'orb',
};

/** So much is about stars that they have many colours. */
const STARRY = ['#8a5fd6', '#4f7ae4', '#e0963a', '#d45a9c', '#3fa8b8'] as const;

/** Chooses colours for a thing from its name; what the name leaves open is thrown. */
export function lookOf(pen: Pen, name: string, rare: number): Look {
  const { dice } = pen;
  const said = /星/.test(name) ? dice.pick(STARRY) : speaking.find(([word]) => word.test(name))?.[1];
  const tone = mix(said ?? dice.pick(TONES), dice.pick(TONES), 0.12);
  const accent = dice.pick(TONES.filter((other) => other !== tone));
  const rank = Math.min(6, Math.max(0, Math.round((rare - 1) * 0.7)));
  const thrown = dice.pick([BRASS, '#c3cfdf', GOLD, '#d8b070']);
  const metal = rank >= 3 || /金|gold/.test(name) ? GOLD : /银|silver/.test(name) ? '#c9d5e6' : thrown;
  const mode = functionIn(name.replace(wordIn(name)?.[0] ?? '', ''));
  return { tone, accent, metal, rank, sign: signOf(name), emblem: mode ? (on) => drawFunction(on, mode) : undefined };
}

/** Goods that come in something are seen as what they come in. */
const vessels: readonly (readonly [RegExp, FormName])[] = [
  [/^一[袋包]/, 'pouch'], [/^一箱/, 'chest'], [/^一瓶/, 'potion'], [/^一坛/, 'wine'],
];

export function formFor({ name = '', kind = 0, subKind = 0 }: Thing): FormName {
  const worn = kind === 3 || kind === 9 ? usual[subKind] : undefined;
  const vessel = vessels.find(([word]) => word.test(name))?.[1];
  return vessel || (name && formIn(name)) || worn || usual[subKind] || usual[kind] || 'plaque';
}

/** A thing in a field of 100 by 100. */
export function drawItem(pen: Pen, thing: Thing, form = formFor(thing)) {
  const { name = '', rare = 1 } = thing;
  const drawing = formOf(form)(pen, lookOf(pen, name, rare));
  // The right one of a pair looks the other way.
  if (/右[臂足]/.test(name)) return pen.at(100, 0, drawing, 0, [-1, 1]);
  // The better one of two that share a name.
  return /高级|超级|豪华|至尊/.test(name) ? drawing + pen.solid(star(12, 14, 16, 0.5, 5), '#ffd34a', { line: 2.6, edge: 2 }) : drawing;
}
