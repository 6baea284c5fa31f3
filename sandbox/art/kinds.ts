import { dim, GOLD, lit, mix, PAPER, RANKS } from './colours';
import { Dice } from './Dice';
import { fit } from './fit';
import { drawFunction, functionIn } from './functions';
import { formIn, formOf } from './items/forms';
import { drawItem, type Thing } from './items/item';
import { drawKit, kit } from './kit';
import { drawBadge, drawCamp, drawEmblem, drawFaceSign, drawHeadFrame, drawStars, drawWords, rankColour, textWidth } from './marks';
import { box, oval, Pen, star } from './Pen';
import { drawFigure, drawHead, type Person, personOf, petOf } from './people';
import { encodePng } from './png';
import { embed, embedded, pixelsOf } from './raster';
import { rowsOf } from './rows';
import type { AirName } from './scenes/airs';
import { buildingIn, drawBuilding } from './scenes/buildings';
import { CITY, drawCity } from './scenes/city';
import { drawPlace, type PlaceName } from './scenes/places';
import { drawSkill } from './skills';
import { stretch } from './stretch';
import { saidBy, titleOf } from './titles';

/** What whoever asks for a picture may add. */
export interface ArtHints {
  /** Its size on the stage, where the usual one does not do. */
  width?: number;
  height?: number;
  /** Words that it is to carry. */
  text?: string;
}

/** A picture before it becomes pixels. */
export interface Sketch {
  svg: string;
  width: number;
  height: number;
  /** Pixels to a unit of the stage. */
  scale: number;
  written: boolean;
  /** The part of the drawing that is the picture, in pixels. */
  cut?: { left: number; top: number; right: number; bottom: number };
}

interface Wish {
  /** The address or name without its ending. */
  name: string;
  hints: ArtHints;
  /** What the rule's brackets caught. */
  caught: readonly string[];
}

type Rule = readonly [test: RegExp, draw: (wish: Wish) => Sketch | null];

const number = (text = '') => Number(/\d+/.exec(text)?.[0] ?? 0);

/** Draws in a field of `width` by `height` units, seen as large as the hints say. */
function sketch({ name, hints }: Wish, width: number, height: number, draw: (pen: Pen) => string, scale = 2): Sketch {
  const pen = new Pen(new Dice(name));
  const body = draw(pen);
  const [w, h] = [hints.width ?? width, hints.height ?? height];
  return { svg: pen.svg(w, h, body, [0, 0, width, height]), width: w, height: h, scale, written: pen.written };
}

/** Something alone in a square, brought to its full size. */
const icon = (wish: Wish, size: number, draw: (pen: Pen) => string) =>
  sketch(wish, size, size, (pen) => pen.at(0, 0, fit(pen, draw(pen)), 0, size / 100));

/** A drawing of 100 by 100 that fills its square. */
const square = (wish: Wish, size: number, draw: (pen: Pen) => string) => sketch(wish, size, size, (pen) => pen.at(0, 0, draw(pen), 0, size / 100));

const round = (pen: Pen, art: string) => pen.clip(oval(50, 50, 50), art);

/** A piece of the kit, stretched as its frame allows. */
function piece(wish: Wish, name: string, width?: number, height?: number): Sketch | null {
  const found = drawKit(name);
  if (!found) return null;
  const { slice, svg } = found;
  const [w, h] = [wish.hints.width ?? width ?? found.width, wish.hints.height ?? height ?? found.height];
  if (w === found.width && h === found.height) return finished(svg, w, h);
  if (!slice) return sketch(wish, w, h, () => embed(svg, [0, 0, w, h], 2 * Math.min(4, Math.max(w / found.width, h / found.height))));
  const double = { x: slice.x * 2, y: slice.y * 2, width: slice.width * 2, height: slice.height * 2 };
  const frame = encodePng(stretch(pixelsOf(svg, 2, false), double, w * 2, h * 2), 2, 1);
  return sketch(wish, w, h, () => embedded(frame, [0, 0, w, h]));
}

function words(wish: Wish, text: string, size = 40, colours?: Parameters<typeof drawWords>[3]): Sketch {
  const pen = new Pen(new Dice(wish.name));
  const { width, height, drawing } = drawWords(pen, text, size, colours);
  const [w, h] = [wish.hints.width ?? width, wish.hints.height ?? height];
  return { svg: pen.svg(w, h, drawing, [0, 0, width, height]), width: w, height: h, scale: 2, written: true };
}

/** Scene by what a name says of the place, and the light that belongs to it. */
const PLACES: readonly (readonly [RegExp, PlaceName, AirName?])[] = [
  [/denglu|login|loading|start/, 'gate', 'evening'], [/zhucheng|airship|city|main/, 'skyIsles', 'evening'],
  [/migong|maze|dungeon|shenyuan|crack|relic|ydmj|shilian|tower|\bta\b|\bore/, 'dungeon'],
  [/zhaohuan|tavern|jiuguan|lottery|shop|shangdian|shangcheng|gaojibg|xinyuanbg|guild|zhanmeng|bangpai|hall/, 'hall', 'evening'],
  [/jingji|arena|zhengba|champion|peak|sjzd|duel|pvp/, 'arena'], [/ditu|world|adventure|maoxian|chapter|monopoly|guanka|yuanzheng/, 'chart'],
  [/fight|zhandou|battle|map|idle/, 'field'], [/hero|skin|paint|yingxiong|yxhg|details|story|fashion/, 'backdrop'],
];
const CAMP_AIRS: readonly AirName[] = ['evening', 'ice', 'fire', 'forest', 'desert', 'dawn', 'violet'];

function scene(wish: Wish, width = 720, height = 1560): Sketch {
  const low = wish.name.toLowerCase();
  const camp = /details_back_(\d)/.exec(low)?.[1];
  const [, place, air] = PLACES.find(([word]) => word.test(low)) ?? [null, new Dice(low).pick(['skyIsles', 'backdrop', 'hall', 'field'] as const)];
  const draw = (w: number, h: number) => sketch({ ...wish, hints: {} }, w, h, (pen) => drawPlace(pen, place, w, h, camp ? CAMP_AIRS[Number(camp)] : air), 1);
  // The picture is drawn for its own room, so that nothing in it is squeezed; a small one is a cutting.
  const [w, h] = [wish.hints.width ?? width, wish.hints.height ?? height];
  if (w >= 480 && h >= 640 && h > w * 0.6) return draw(w, h);
  const whole = draw(720, 1280);
  return sketch(wish, w, h, () => embed(whole.svg, [0, 0, w, h], Math.min(1, Math.max(w / 720, h / 1280))), 1);
}

/** A strip of scenery with somebody on it, for events and offers. */
function poster(wish: Wish, width: number, height: number): Sketch {
  const low = wish.name.toLowerCase();
  const text = wish.hints.text ?? titleOf(low);
  return sketch(wish, width, height, (pen) => {
    const view = new Pen(pen.dice);
    const scenery = view.svg(720, 1000, drawPlace(view, pen.dice.pick(['gate', 'skyIsles', 'arena'] as const), 720, 1000));
    const heroes = Object.keys(rowsOf('HeroData'));
    const hero = personOf(heroes[number(low) % Math.max(1, heroes.length)] ?? low);
    const side = height * 0.94;
    const people = embed(drawFigure(hero, side, side), [width - side - 12, height * 0.04, side, side], 1.5);
    const shade = pen.flat(box(0, 0, width, height), pen.blend(0, '#1a1030/0.55', '#1a1030/0/0.6', '#1a1030/0'));
    const title = text ? pen.at(24, height * 0.3, drawWords(pen, text, Math.min(56, (width * 0.55) / Math.max(2, text.length))).drawing) : '';
    return pen.clip(box(0, 0, width, height, 16), embed(scenery, [0, 0, width, height], 1) + shade + people) + pen.stroke(box(2, 2, width - 4, height - 4, 14), GOLD, 4) + title;
  }, 1);
}

/** The row of the thing behind an icon number. */
function thingOf(icon: string): Thing & { row?: Record<string, any>; key?: string } {
  for (const table of ['ItemVirtualData', 'ItemData']) {
    const rows = rowsOf(table);
    const key = Object.hasOwn(rows, icon) && String(rows[icon]?.IconNo ?? icon) === icon ? icon : Object.keys(rows).find((one) => String(rows[one]?.IconNo) === icon);
    const row = key === undefined ? undefined : rows[key];
    if (row) return { name: String(row.ItemName ?? row.Name ?? ''), kind: Number(row.Kind ?? 0), subKind: Number(row.SubKind ?? 0), rare: Number(row.Rare ?? 1), row, key: key! };
  }
  return {};
}

function item(wish: Wish, size: number): Sketch {
  const thing = thingOf(wish.caught[0] ?? '');
  const seeded = { ...wish, name: `item ${wish.caught[0]}` };
  const hero = thing.row?.RelaKey?.MergeHeroNo ?? (thing.kind === 10 ? /^\d{4}/.exec(String(thing.key))?.[0] : undefined) ?? heroNamed(thing);
  if (hero !== undefined) return shard(seeded, size, String(hero), thing);
  if (thing.kind === 11) return portrayed(seeded, petOf(thing.key ?? ''), drawFigure, size, size);
  return icon(seeded, size, (pen) => (thing.kind === 2 ? broken(pen, drawItem(pen, thing)) : drawItem(pen, thing)));
}

/** Fragments and fashions carry the name of their hero. */
function heroNamed({ name = '', kind, subKind }: Thing) {
  if (kind !== 10 && !(kind === 2 && subKind !== 203)) return undefined;
  return Object.entries(rowsOf('HeroData')).find(([, row]) => name.startsWith(String(row.Name)))?.[0];
}

const JIGSAW = 'M6 14Q6 6 14 6H38Q30 -10 50 -10Q70 -10 62 6H86Q94 6 94 14V38Q110 30 110 50Q110 70 94 62V86Q94 94 86 94H14Q6 94 6 86V62Q-10 70 -10 50Q-10 30 6 38Z';

/** A hero on a piece of a puzzle, or whole for a fashion. */
function shard(wish: Wish, size: number, hero: string, { kind, key }: ReturnType<typeof thingOf>): Sketch {
  const fashion = kind === 10 ? number(key) : 0;
  const person = personOf(hero, fashion);
  const portrait = embed(drawHead(person, 130, 130), [-14, -14, 128, 128], (size * 2) / 130);
  return sketch({ ...wish, name: `${wish.name} of ${hero}` }, size, size, (pen) => {
    const body = kind === 10
      ? pen.solid(oval(50, 50, 54), GOLD, { edge: 3 }) + pen.clip(oval(50, 50, 49), portrait) + pen.solid('M78 74L98 70L110 84L100 90L98 110H74L72 90L62 84Z', '#e2648a', { line: 2.6, edge: 2.4 })
      : pen.solid(JIGSAW, person.colour, { edge: 0, inside: portrait }) + pen.stroke(JIGSAW, '#fff2cc', 3, 0.9);
    return pen.at(size / 2, size / 2, pen.at(-50, -50, body), 0, (size / 100) * 0.78);
  });
}

/** A thing in pieces: a crack runs through it. */
const broken = (pen: Pen, art: string) => {
  const crack = 'L44 30L58 42L42 58L56 72L48 ';
  return pen.at(-6, -2, pen.clip(`M-40 -40H52${crack}140H-40Z`, art), -4) + pen.at(7, 3, pen.clip(`M140 -40H52${crack}140H140Z`, art), 4);
};

/** A picture that others drew as a whole. */
const finished = (svg: string, width: number, height: number, scale = 2): Sketch => ({ svg, width, height, scale, written: false });

/** Head or figure of somebody, as large as is asked for. */
function portrayed({ hints }: Wish, person: Person, draw: typeof drawHead, width: number, height: number, scale = 2): Sketch {
  const [w, h] = [hints.width ?? width, hints.height ?? height];
  return finished(draw(person, w, h), w, h, scale);
}

const fashionOf = (text = '') => number(/_s(\d+)$/.exec(text)?.[1]);
const heroOf = (text = '') => personOf(text.replace(/_s\d+$/, ''), fashionOf(text));

const head = (size: number, height = size, circle = false) => (wish: Wish): Sketch => {
  const [w, h] = [wish.hints.width ?? size, wish.hints.height ?? height];
  const svg = drawHead(heroOf(wish.caught[0]), w, h);
  if (!circle) return finished(svg, w, h);
  return sketch(wish, w, h, (pen) => pen.clip(oval(w / 2, h / 2, w / 2, h / 2), embed(svg, [0, 0, w, h], 2)));
};

const figure = (width: number, height: number, ground = false, scale = 2) => (wish: Wish): Sketch => {
  const [w, h] = [wish.hints.width ?? width, wish.hints.height ?? height];
  return finished(drawFigure(heroOf(wish.caught[0]), w, h, ground), w, h, scale);
};

const skill = (size: number) => (wish: Wish) => {
  const id = wish.caught[0] ?? '';
  const row = ['SkillData', 'HeroSkillDes', 'MagicData', 'BuffData'].map((table) => rowsOf(table)[id]).find(Boolean);
  return square(wish, size, (pen) => drawSkill(pen, `${String(row?.Name ?? row?.SkillName ?? '')} ${id.toLowerCase()}`));
};

/** Frames in the colour of a rank, named by their step. */
function rankFrame(wish: Wish, form: string, step: number): Sketch | null {
  const names = ['green', 'blue', 'purple', 'orange', 'red', 'rainbow', 'gold', 'pink'];
  const name = names[Math.max(0, Math.min(names.length, step || 1) - 1)] ?? 'green';
  if (/circle|yuan/.test(form)) {
    const colour = rankColour(step);
    return square(wish, 104, (pen) => `<path fill-rule="evenodd" d="${oval(50, 50, 49.5)}${oval(50, 50, 41)}" fill="${dim(colour, 0.65)}"/><path fill-rule="evenodd" d="${oval(50, 50, 48)}${oval(50, 50, 42.5)}" fill="${pen.blend(55, lit(colour, 0.6), colour, dim(colour, 0.25))}"/>`);
  }
  if (/card|bg1/.test(form)) return piece(wish, `rank-${name}`, 160, 224);
  return piece(wish, /box|kuang/.test(form) ? `rim-${name}` : `rank-${name}`);
}

/** The first three places wear gold, silver and bronze. */
const PODIUM = ['#f6c04a', '#cbd6e6', '#d8965a'];
const place = (wish: Wish, rank: number) =>
  icon(wish, 72, (pen) => {
    const metal = PODIUM[rank - 1] ?? '#8a9ac0';
    return pen.solid('M28 58L16 96L34 88L44 98L52 70ZM72 58L84 96L66 88L56 98L48 70Z', rank === 1 ? '#d8483c' : '#4a7ac0', { edge: 2.4 }) + pen.solid(star(50, 42, 40, 0.86, 12), metal, { edge: 3.4 }) + pen.solid(oval(50, 42, 26), lit(metal, 0.25), { line: 1.8, edge: 2.4 }) + pen.words(String(rank), 50, 56, 38, { colour: '#fff8e4', ink: dim(metal, 0.7), line: 3 });
  });

function button(wish: Wish): Sketch {
  const text = wish.hints.text ?? titleOf(wish.name) ?? '';
  const colour = /lan|blue|2$/.test(wish.name) ? 'blue' : /hong|red/.test(wish.name) ? 'red' : /lv|green/.test(wish.name) ? 'green' : 'gold';
  const width = wish.hints.width ?? Math.max(160, Math.round(textWidth(text, 30) + 60));
  const base = piece(wish, `button-${colour}`, width, wish.hints.height ?? 76)!;
  if (!text) return base;
  const pen = new Pen(new Dice(wish.name));
  const size = Math.min(30, (width - 30) / Math.max(1, text.length * 1.08));
  const label = pen.words(text, width / 2, base.height / 2 + size * 0.3, size, colour === 'gold' ? { colour: '#5a2c0c', line: 0 } : { line: 2 });
  return { ...base, svg: base.svg.replace(/<\/svg>$/, `${label}</svg>`), written: true };
}

/** What has no better picture: a tag of paper with its name. */
function tag(wish: Wish): Sketch {
  const name = wish.hints.text ?? wish.name.replace(/^.*\//, '').replace(/^(img|icon|com\d?|btn)_/, '');
  const letters = [...name.replaceAll('_', ' ')];
  const text = letters.length > 22 ? `${letters.slice(0, 21).join('')}…` : letters.join('') || '?';
  const width = Math.max(96, Math.round(textWidth(text, 20) + 84));
  return sketch(wish, width, 56, (pen) => {
    const colour = pen.dice.pick([...RANKS]);
    return pen.solid(`M24 3H${width - 10}Q${width - 3} 3 ${width - 3} 10V46Q${width - 3} 53 ${width - 10} 53H24L4 28Z`, PAPER, { line: 2.4, ink: '#8a5a2b', edge: 3, inside: pen.flat(box(0, 0, 36, 56), mix(colour, PAPER, 0.2)) }) + pen.flat(oval(24, 28, 5), '#8a5a2b') + pen.words(text, 46, 35, 20, { colour: '#5a4534', line: 0, anchor: 'start', heavy: false });
  });
}

const small = (name: string, width?: number, height?: number) => (wish: Wish) => piece(wish, name, width, height);

/** What the name of a picture means; the first rule that fits and answers draws it. */
const rules: readonly Rule[] = [
  [/(?:^|\/)kit\/([\w-]+)$/, (w) => (Object.hasOwn(kit, w.caught[0] ?? '') ? piece(w, w.caught[0] ?? '') : null)],
  // Addresses: the folder tells the kind.
  [/icon\/(?:item|itemCircle)\/(\w+)$/, (w) => item(w, 96)],
  [/icon\/itemBig\/(\w+)$/, (w) => item(w, 200)],
  [/icon\/currency\/(?:propItem\/)?\w*?_?(\d+)$/, (w) => item(w, 48)],
  [/(?:^|\/)currency_(\d+)$/, (w) => item(w, 48)],
  [/avatar\/guild\/guildBtm_(\w+)$/, (w) => square(w, 96, (pen) => pen.solid(oval(50, 50, 47), pen.dice.pick([...RANKS]), { line: 2.6, edge: 4 }))],
  [/avatar\/guild\/(\w+)$/, (w) => icon(w, 96, (pen) => drawEmblem(pen, number(w.caught[0])))],
  [/avatar\/small\/guildBossHead_(\w+)$|icon\/boss\/(\w+)$/, (w) => portrayed(w, petOf(`boss ${w.caught.join('')}`), drawHead, 96, 96)],
  [/avatar\/small\/(\w+)$/, head(96)],
  [/(?:avatar\/(?:head|pvpHead)|icon\/appointmentRole)\/(\w+)$/, head(96, 96, true)],
  [/icon\/fightCard\/(\w+)$/, head(116, 130)],
  [/icon\/tavern\/(\w+)$/, figure(240, 300, true)],
  [/icon\/takeCard\/(\w+)$/, figure(300, 420, true)],
  [/icon\/(?:paint|npcPhoto|npcAbattoir)\/(\w+)$/, figure(160, 224)],
  [/icon\/(?:npcAll|godNpc)\/(\w+)$/, figure(1000, 1210, false, 1)],
  [/icon\/(?:npc|skinPaint)\/(\w+)$/, figure(420, 520, false, 1.5)],
  [/icon\/(?:npcName|holyName)\/(?:hero_name_|holyName_)?(\w+?)(?:_\d)?$/, (w) => words(w, String(rowsOf('HeroData')[w.caught[0] ?? '']?.Name ?? w.caught[0]), 40)],
  [/icon\/elfHead\/(?:elfHead_)?(\w+)$/, (w) => portrayed(w, petOf(w.caught[0] ?? ''), drawHead, 96, 96)],
  [/icon\/spirit\/(\w+)$/, (w) => portrayed(w, petOf(w.caught[0] ?? ''), drawFigure, 400, 400, 1.5)],
  [/icon\/(?:relicbuff|endlessBuff)\/(\w+)$/, skill(80)],
  [/icon\/buff\/(\w+)$/, skill(40)],
  [/icon\/skill\/\w+\/(\w+)$/, skill(96)],
  [/icon\/badge\/(\w+)$/, (w) => icon(w, 96, (pen) => drawBadge(pen, number(w.caught[0]) || 1))],
  [/icon\/(?:badgeBig|guildDan)\/(\w+)$/, (w) => icon(w, 220, (pen) => drawBadge(pen, number(w.caught[0]) || 1))],
  [/icon\/nameTitle\/(\w+)$/, (w) => plaque(w, String(rowsOf('NameTitleListCnf')[w.caught[0] ?? '']?.Name ?? rowsOf('NameTitleListCnf')[w.caught[0] ?? '']?.TitleName ?? pickTitle(w.name)))],
  [/icon\/headSkin\/(\w+)$/, (w) => sketch(w, 128, 128, (pen) => pen.at(9, 9, drawHeadFrame(pen), 0, 1.1))],
  [/icon\/chat\/emoji\/(\w+)$/, (w) => square(w, 80, drawFaceSign)],
  [/icon\/chat\/(\w+)$/, (w) => icon(w, 84, (pen) => drawFunction(pen, `notice ${w.caught[0]}`))],
  [/icon\/legion\/(\w+)$|legion_(?:icon|flag)/, (w) => icon(w, 120, drawEmblem)],
  [/icon\/funcicons\/(\w+)$/, (w) => feature(w, 84, functionText(w.caught[0] ?? ''))],
  [/icon\/(?:heroBanner|skinBanner)\/|preview_banner|\/banner\/|welfare\/|mergeActivity\/|themeBg\//, (w) => poster(w, 656, 260)],
  [/themeTab\/(\w+)$/, (w) => feature(w, 84, w.caught[0] ?? '')],
  [/gridIcon\/(\w+)$/, (w) => icon(w, 84, (pen) => drawItem(pen, {}))],
  [/bubble\/(\w+)$/, small('chat-left', 120, 72)],
  // The city and its buildings.
  [/zhucheng_beijing4/, (w) => sketch(w, CITY.skyWidth, CITY.height, (pen) => drawPlace(pen, 'skyIsles', CITY.skyWidth, CITY.height, cityAir(w.name)), 1)],
  [/zhucheng_beijing([1-3])/, (w) => cityStrip(w, Number(w.caught[0]))],
  // Whole scenes.
  [/_jpg$|\.jpg$|icon\/skinBg\/|fight\/(?:idle_)?map\/|commonBg\/|ui2\/(?:bg|plot\w*)\//, (w) => scene(w)],
  [/(?:^|[/_])(?:build|building|jianzhu|airship_)(?:ing)?[/_]?(\w+)/, (w) => building(w, w.caught[0] ?? '')],
  [/^(?:guild)?([A-Z_]{3,})$/, (w) => (buildingIn(w.name) ? building(w, w.name) : null)],
  // Resources by name.
  [/(?:com|camp)_(?:camp_)?(bai_)?(\d+)$/, (w) => (/camp/.test(w.name) ? square(w, 44, (pen) => drawCamp(pen, Number(w.caught[1]), !!w.caught[0])) : null)],
  [/rarit(?:y|ys|yk)_?(\d+)/, (w) => {
    const step = Number(w.caught[0]);
    const colour = rankColour(step + 2);
    return words(w, ['稀有', '史诗', '传说', '神话'][step - 1] ?? '稀有', 30, [lit(colour, 0.75), colour, dim(colour, 0.75)]);
  }],
  [/com_star_(\d+)/, (w) => sketch(w, 150, 34, (pen) => drawStars(pen, Number(w.caught[0])))],
  [/com_rank_(\d+)_bg/, (w) => piece(w, Number(w.caught[0]) < 4 ? 'row-own' : 'row', 640, 96)],
  [/(?:com_rank|paiming)_(\d+)/, (w) => place(w, Number(w.caught[0]))],
  [/(?:hero|item|avatar|pinzhi|rarebg|rare)\w*?_(bg1?|rare|card|box|circle|rarebg|kuang\w*|avatar)_?(\d*)/, (w) => rankFrame(w, w.name, Number(w.caught[1]))],
  [/duanwei|xunzhang|badge|jiaobiao|tier_(\d+)/, (w) => icon(w, 96, (pen) => drawBadge(pen, number(w.name) || 1))],
  [/_y?sz$|biaoti|title|tittle|_tit\d*$|_success|_win$|_lose$|alr_get|shengli|shibai/, (w) => {
    const text = w.hints.text ?? titleOf(w.name);
    const bad = /shibai|_bai|lose|fail|weishoucang/.test(w.name);
    return text ? words(w, text, 44, bad ? ['#e8ecf8', '#98a4c4', '#2e3350'] : undefined) : null;
  }],
  [/saizi|dice/, (w) => icon(w, 84, (pen) => formOf('dice')(pen, { tone: '#d8483c', accent: GOLD, metal: GOLD, rank: 1 }))],
  [/^img_/, (w) => (saidBy(w.name) ? words(w, saidBy(w.name)!, 40) : null)],
  [/attrimg|gongji|gonji|fangyu|shengming/i, (w) => {
    const [form, tone] = /def|fangyu/i.test(w.name) ? (['shield', '#4a86c8'] as const) : /hp|shengming/i.test(w.name) ? (['heart', '#e25a6a'] as const) : /gong?ji|ack/i.test(w.name) ? (['sword', '#d8583c'] as const) : (['bolt', '#f0b23a'] as const);
    return icon(w, 44, (pen) => formOf(form)(pen, { tone, accent: GOLD, metal: GOLD, rank: 1 }));
  }],
  [/hongdian|red_?(?:dot|point)|imgred/i, small('red-dot')],
  [/suo(?:_|\d|$)|lock/, small('lock')],
  [/jiantou|arrow/, (w) => piece(w, /zuo|left|_1$|01$/.test(w.name) ? 'arrow-left' : 'arrow-right')],
  [/gouxuan|check|xuanze/, (w) => piece(w, /_[13]$|off|un/.test(w.name) ? 'check-off' : 'check-on')],
  [/guanbi|close/, small('close')],
  [/fanhui|(?:^|_)back(?:_|$)/, small('back')],
  [/jiahao|(?:^|_)plus|(?:^|_)add(?:_|$)/, small('plus')],
  [/jianhao|minus/, small('minus')],
  [/wenhao|bangzhu|help/, small('help')],
  [/yeqian|(?:^|_)tab(?:_|$)/, (w) => (functionIn(w.name) ? feature(w, 64, w.name) : piece(w, /2$|_on|down|sel/.test(w.name) ? 'tab-on' : 'tab-off', 160, 62))],
  [/^btn|_btn|button|anniu/, (w) => (!w.hints.text && /liaotian|shuaxin|refresh|friend|search/.test(w.name) ? feature(w, 72, w.name) : button(w))],
  [/jindutiao|xuetiao|progress|(?:^|_)bar\d*(?:_|$)/, (w) => piece(w, ['track', 'fill-green', 'fill-gold', 'fill-red', 'fill-blue'][number(w.name) % 5] ?? 'track', 240, 20)],
  [/xingxing|xinbie|(?:^|_)star/, (w) => piece(w, /hui|gray|_4$|off/.test(w.name) ? 'star-off' : 'star-on')],
  [/kaiguan_di/, small('track', 96, 44)],
  [/qipao|bubble|chat_?bg/, small('chat-left', 160, 72)],
  [/mengban|zhezhao|mask/, small('notice', 200, 100)],
  [/liebiao\w*|line|paimingdi/, (w) => piece(w, /line/.test(w.name) ? 'line' : 'row', 640, /line/.test(w.name) ? 12 : 96)],
  [/kuang|frame|(?:^|_)grid/, small('slot', 104, 104)],
  [/beijing|tanchuang|panel|(?:^|_)bg\d*$|_bg_/, small('paper', 640, 420)],
  [/tips|(?:^|_)pop/, small('tip', 420, 200)],
  [/\w*(?:diban|baidi|di\d*|btm)$|_di_/, small('row', 420, 72)],
  [/juese|lihui|npc|(?:^|_)role|hero_?\d+|monster_?\d+/, (w) => portrayed(w, personOf(/\d{3,}/.exec(w.name)?.[0] ?? w.name), drawFigure, 320, 420, 1.5)],
  [/skill|jineng|buff|tianfu/, (w) => square(w, 84, (pen) => drawSkill(pen, w.name))],
  [/./, (w) => (functionIn(w.name) ? feature(w, 84, w.name) : formIn(w.name) ? icon(w, 84, (pen) => drawItem(pen, { name: w.name, rare: 4 })) : null)],
];

const building = (wish: Wish, name: string) => sketch(wish, 340, 270, (pen) => pen.at(38, 0, drawBuilding(pen, name)), 1.5);

/** A feature of the game by the words of its name. */
const feature = (wish: Wish, size: number, text: string) => icon(wish, size, (pen) => drawFunction(pen, text));

function functionText(id: string) {
  const row = ['FuncOpenData', 'FunctionData', 'ActivateData', 'MainIconData'].map((table) => rowsOf(table)[id]).find(Boolean);
  return `${id} ${String(row?.Name ?? '')} ${String(row?.ViewName ?? '')} ${String(row?.Info ?? '')}`.trim();
}

const TITLES = ['初入江湖', '云海行者', '剑胆琴心', '一骑当千', '摘星客', '逍遥散人', '群岛名侠', '不败战神', '天下无双', '凌云壮志'];
const pickTitle = (name: string) => new Dice(name).pick(TITLES);

/** A title that a player wears over the head. */
function plaque(wish: Wish, text: string): Sketch {
  const width = Math.round(textWidth(text, 28) + 100);
  return sketch(wish, width, 64, (pen) => {
    const colour = pen.dice.pick(['#c8433a', '#3f6fb8', '#7a4ab0', '#3a8a62', '#c8843a']);
    const end = (x: number, flip: number) => pen.at(x, 32, pen.solid('M-20 0Q-34 -22 -10 -24Q2 -22 8 -14V14Q2 22 -10 24Q-34 22 -20 0Z', GOLD, { line: 2.4, edge: 2 }) + pen.gem(-8, 0, 7, lit(colour, 0.2), { sides: 6, line: 1.8 }), 0, [flip, 1]);
    return pen.solid(box(24, 12, width - 48, 40, 8), colour, { edge: 3, inside: pen.flat(box(24, 15, width - 48, 2), '#ffe29a') + pen.flat(box(24, 47, width - 48, 2), '#ffe29a') }) + end(34, 1) + end(width - 34, -1) + pen.words(text, width / 2, 42, 28, { colour: '#fff2c0', ink: dim(colour, 0.75), line: 2 });
  });
}

const cityAir = (name: string): AirName => (['evening', 'evening', 'dawn', 'violet', 'ice', 'forest'] as const)[number(/beijing\d_(\d+)/.exec(name)?.[1]) % 6] ?? 'evening';

/** One of the pictures that stand side by side as the city. */
function cityStrip(wish: Wish, strip: number): Sketch {
  const pen = new Pen(new Dice('city'));
  const width = CITY.width / CITY.strips;
  const svg = pen.svg(CITY.width, CITY.height, drawCity(pen, cityAir(wish.name)));
  return { svg, width, height: CITY.height, scale: 1, written: false, cut: { left: (strip - 1) * width, top: 0, right: strip * width, bottom: CITY.height } };
}

const within = (length: number) => Math.min(2048, Math.max(8, Math.round(length) || 8));

/** Draws what a name or address asks for; there is no name without a picture. */
export function sketchOf(path: string, asked: ArtHints = {}): Sketch {
  const hints = { ...asked, ...(asked.width && { width: within(asked.width) }), ...(asked.height && { height: within(asked.height) }) };
  const name = path.slice(0, 200).replace(/^\/+/, '').replace(/@2x(?=\.|$)/, '').replace(/(?:\.png|\.webp|_png)+$/, '');
  for (const [test, draw] of rules) {
    const match = test.exec(name);
    if (!match) continue;
    const found = draw({ name, hints, caught: match.slice(1).map((part) => part ?? '') });
    if (found) return found;
  }
  return tag({ name, hints, caught: [] });
}
