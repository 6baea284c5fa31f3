/*
 * Draws cards, banners, titles, tabs and wreaths for rankings, and some grounds for an arena. A
 * key caught from the picture's name runs through most of it: looks gives its sign and landscape,
 * and nameOf finds its title in the data rows. Cards and banners share scenery and sign and differ
 * in crop and frame. The page tabs take words and sign from a table of their own.
 */
import { type Colour, dim, GOLD, lit } from '../colours';
import { fit } from '../fit';
import { drawFunction, type FunctionName } from '../functions';
import { drawCamp, drawWords } from '../marks';
import { box, oval, Pen, range } from '../Pen';
import { embed } from '../raster';
import { rowsOf } from '../rows';
import type { AirName } from '../scenes/airs';
import { drawPlace, type PlaceName } from '../scenes/places';
import { words } from '../signs';
import { type Rule, sketch, type Wish } from '../sketch';

/**
 * What a key chooses: the sign goes to drawFunction, while place and air go together to drawPlace.
 */
interface Look {
  readonly sign: FunctionName;
  readonly place: PlaceName;
  readonly air: AirName;
}

const looks: Readonly<Record<string, Look>> = {
  campaign: { sign: 'campaign', place: 'field', air: 'day' }, tower: { sign: 'tower', place: 'dungeon', air: 'violet' },
  power: { sign: 'power', place: 'volcano', air: 'fire' }, arena: { sign: 'arena', place: 'arena', air: 'evening' },
  guild: { sign: 'guild', place: 'hall', air: 'forest' }, stars: { sign: 'stars', place: 'backdrop', air: 'night' },
  sky_power: { sign: 'champion', place: 'skyIsles', air: 'evening' }, sky_guild: { sign: 'guild', place: 'harbour', air: 'dawn' },
  legion: { sign: 'ship', place: 'deck', air: 'evening' },
  camp_1: { sign: 'heroes', place: 'seaBed', air: 'day' }, camp_2: { sign: 'heroes', place: 'volcano', air: 'fire' },
  camp_3: { sign: 'heroes', place: 'bamboo', air: 'forest' }, camp_5: { sign: 'heroes', place: 'garden', air: 'dawn' },
  camp_6: { sign: 'heroes', place: 'dungeon', air: 'violet' },
};

/**
 * The first row whose Bg is the card's picture name gives the title. Banners, titles and tabs look
 * up the card's name too, so a row needs only that one. No such row, or no Name in it, gives an
 * empty string.
 */
const nameOf = (key: string) => String(Object.values(rowsOf('TriumphalMonumentData')).find((row) => row.Bg === `monument_card_${key}`)?.Name ?? '');

/** A piece of the place that belongs to a ranking. */
function scenery(pen: Pen, key: string, width: number, height: number, top: number): string {
  // The landscape gets a pen of its own that shares the dice of the outer one. A key without a
  // look gets the volcano of power. The height keeps the 720 by 1280 shape: a width of 340 gives
  // about 604.
  const { place, air } = looks[key] ?? looks.power!, view = new Pen(pen.dice), high = (1280 / 720) * width;
  // The picture is taller than its window and is pushed up by a share of the surplus: 0 shows its
  // top, 1 its foot. For a card that is 0.45 * (604 - 292), about 141. The rest hangs over the
  // edge, so callers must clip it.
  return embed(view.svg(720, 1280, drawPlace(view, place, 720, 1280, air)), [0, -top * (high - height), width, high], 1);
}

const sign = (pen: Pen, key: string): string => {
  // Keys such as camp_3 take the camp's own sign by its digit and skip the sign in looks.
  const camp = /camp_(\d)/.exec(key)?.[1];
  // A key without a look gets the ranking sign here, though its scenery is that of power.
  return camp ? drawCamp(pen, Number(camp)) : fit(pen, drawFunction(pen, looks[key]?.sign ?? 'ranking'));
};

const [WIDE, HIGH] = [340, 292] as const;
const STONE: Colour = '#8f8aa8';

/** A stele before its landscape: the head of the leader stands in its niche, his name on the plinth. */
const card = (wish: Wish, key: string) => sketch({ ...wish, hints: {} }, WIDE, HIGH, (pen) => {
  // The slab is 188 wide about x 170, the middle of the card, and its foot at 206 reaches below
  // the plinth's top at 202, so no gap shows between them.
  const slab = 'M76 206V92Q76 26 170 26Q264 26 264 92V206Z';
  const stele = pen.solid(slab, STONE, { line: 3, edge: 4, ink: '#2a2440', paint: pen.blend(90, lit(STONE, 0.35), STONE, dim(STONE, 0.35)) }) +
    pen.stroke('M88 204V94Q88 38 170 38Q252 38 252 94V204', GOLD, 2.6, 0.9) +
    pen.solid(oval(170, 122, 62, 60), dim(STONE, 0.62), { line: 2, edge: 2, paint: pen.bloom(0.5, 0.4, 0.8, '#5a4a86', '#2a2250') }) +
    pen.halo(170, 122, 70, '#ffe6a8', 0.5);
  const plinth = pen.solid(box(22, 202, 296, 80, 10), '#3a2d5c', { line: 2.6, edge: 4, ink: '#1a1430', paint: pen.blend(90, '#5a4a86', '#332a5c', '#241d44') }) +
    pen.stroke(box(30, 209, 280, 66, 6), GOLD, 1.8, 0.75);
  // At 0.44 a sign of 100 is 44 wide, so the two fill 20 to 64 and 276 to 320, on either side of
  // the slab, which runs from 76 to 264.
  const mark = pen.at(20, 58, sign(pen, key), 0, 0.44) + pen.at(276, 58, sign(pen, key), 0, 0.44);
  // Painted from back to front: landscape, shade, signs, stele, then the plinth over the slab's
  // foot. The frame stays outside the clip, so the rounded cut does not trim its lines.
  return pen.clip(box(0, 0, WIDE, HIGH, 16), scenery(pen, key, WIDE, HIGH, 0.45) + pen.flat(box(0, 0, WIDE, HIGH), pen.blend(90, '#1a1030/0.1', '#1a1030/0.5')) + mark + stele + plinth) +
    pen.stroke(box(2, 2, WIDE - 4, HIGH - 4, 14), '#4a2c14', 4) + pen.stroke(box(3, 3, WIDE - 6, HIGH - 6, 13), GOLD, 2.4);
}, 1.5);

const METALS: Readonly<Record<string, Colour>> = { gold: '#f2b63c', silver: '#c3cee2', violet: '#c78cf4' };

/** Laurel on both sides of a head, open above. */
const wreath = (wish: Wish, metal: Colour) => sketch(wish, 184, 148, (pen) =>
  range(18).map((i) => {
    // Leaves come in pairs, even numbers on the left and odd ones on the right. The angle counts
    // from the top and falls by 17 for each pair, from 168 near the foot to 32, which leaves the
    // gap above.
    const side = i % 2 ? 1 : -1, angle = 168 - (i >> 1) * 17, at = (angle * Math.PI) / 180;
    const leaf = pen.solid('M0 4Q-11 -9 0 -28Q11 -9 0 4Z', metal, { line: 1.8, edge: 1.6, paint: pen.blend(90, lit(metal, 0.5), dim(metal, 0.2)) });
    // Multiplying both the offset and the turn by side makes the halves mirror each other. The
    // last pair stands at about x 57 and 127, y 17.
    return pen.at(92 + side * Math.sin(at) * 66, 70 - Math.cos(at) * 62, leaf, side * (angle - 64));
  }).join('') + pen.ball(92, 134, 9, metal, 2));

/** The view above a whole ranking, with its name. */
const banner = (wish: Wish, key: string) => sketch({ ...wish, hints: {} }, 616, 150, (pen) => {
  // Measured before it is placed, so that the name sits centred on y 75, half the height of the
  // banner.
  const title = drawWords(pen, nameOf(key), 52);
  const shade = pen.flat(box(0, 0, 616, 150), pen.blend(0, '#1a1030/0.7', '#1a1030/0.25/0.7', '#1a1030/0.35'));
  return pen.clip(box(0, 0, 616, 150, 14), scenery(pen, key, 616, 150, 0.42) + shade + pen.halo(112, 75, 80, '#ffe6a8', 0.6)) +
    pen.stroke(box(2, 2, 612, 146, 12), '#4a2c14', 4) + pen.stroke(box(3, 3, 610, 144, 11), GOLD, 2.4) +
    pen.at(66, 28, sign(pen, key), 0, 0.94) + pen.at(178, 75 - title.height / 2, title.drawing);
}, 1.5);

/**
 * Letter colours for a chosen tab and for one at rest. A 2 at the end of the caught name means
 * chosen: monument_tab_tower2_ysz is tower, chosen. For camps the first digit belongs to the key,
 * so camp_2 is at rest and camp_22 is chosen.
 */
const [LIGHT, DARK] = [['#fff6cf', '#f8b83c', '#5a2414'], ['#fdf6e6', '#d9cbb0', '#4a3424']] as const;

/** A sign over its word. */
const tab = (wish: Wish, width: number, height: number, text: string, isOn: boolean, thing: (pen: Pen) => string) =>
  sketch(wish, width, height, (pen) => {
    // Letters shrink only when the word would not fit: at width 130 four letters would allow 27
    // and stay at 24, while six get about 18.
    const size = Math.min(24, (width - 6) / (text.length * 1.14)), title = drawWords(pen, text, size, isOn ? LIGHT : DARK), room = height - 36;
    // The sign is drawn on a field of 100 and scaled to the room above the word: a height of 116
    // leaves 80, so the scale is 0.8 and the left edge 25.
    return pen.at((width - room) / 2, 0, thing(pen), 0, room / 100) + pen.at((width - title.width) / 2, height - title.height + 3, title.drawing);
  });

/** The same on paper, where words need no line. */
const paperTab = (wish: Wish, text: string, isOn: boolean, thing: (pen: Pen) => string) =>
  sketch(wish, 98, 92, (pen) =>
    pen.at(20, 2, thing(pen), 0, 0.58) + pen.words(text, 49, 84, 21, { colour: isOn ? '#5a2414' : '#655239', line: 0 }));

/**
 * The keys must match the choices in the yeqian pattern below, because that rule reads its entry
 * without a fallback.
 */
const PAGES: Readonly<Record<string, readonly [string, FunctionName]>> = {
  bfjd: ['本服巅峰', 'ranking'], bfyc: ['本服英雄', 'heroes'], ckph: ['跨服排行', 'champion'],
};

/** A small isle in the air, for somebody to stand on. */
const isle = (pen: Pen): string =>
  pen.solid('M14 30Q36 74 74 92Q102 108 130 90Q170 72 190 30Z', '#8a6a58', { line: 2.6, edge: 4, paint: pen.blend(90, '#a8846a', '#6a4c50', '#3e2c44') }) +
  [[60, 40, 74, 78], [104, 44, 102, 92], [146, 40, 134, 76]].map(([x, y, to, end]) => pen.stroke(`M${x} ${y}L${to} ${end}`, '#3a2838', 2.4, 0.4)).join('') +
  pen.solid(oval(102, 27, 92, 23), '#7ab85c', { line: 2.6, edge: 4, paint: pen.blend(90, '#b4e07c', '#6aa850') }) +
  pen.stroke(oval(102, 26, 66, 14), '#e6f7b4', 2.4, 0.7);

/** The ground of a row for one of the first three. */
const row = (metal: Colour) => (pen: Pen) =>
  pen.solid(box(2, 2, 596, 108, 12), '#f6ead0', { line: 2, edge: 2, ink: '#a8763a', paint: pen.blend(0, lit(metal, 0.25), '#f6ead0/1/0.4', '#f0deb8') });

/** What belongs to the hall of rankings, and to the adventure arena. */
export default [
  [/^monument_card_(\w+?)$/, (w) => card(w, w.caught[0]!)],
  [/^monument_banner_(\w+?)(?:\.jpg)?$/, (w) => banner(w, w.caught[0]!)],
  [/^monument_title_(\w+?)_ysz$/, (w) => words(w, nameOf(w.caught[0]!), 30)],
  [/^monument_tab_(camp_\d|[a-z_]+)(2)?_ysz$/, (w) => paperTab(w, nameOf(w.caught[0]!), !!w.caught[1], (pen) => sign(pen, w.caught[0]!))],
  [/^monument_wreath_(\w+)$/, (w) => wreath(w, METALS[w.caught[0]!] ?? GOLD)],
  [/^cadv_isle$/, (w) => sketch(w, 204, 104, isle)],
  [/kfjjc_rank([123])$/, (w) => sketch(w, 600, 112, row(['#f2b63c', '#b9c4d8', '#d8986a'][Number(w.caught[0]) - 1]!))],
  [/kfjjc_putongmingci$/, (w) => sketch(w, 600, 112, row('#efdcb4'))],
  [/^monument_vacant$/, (w) => sketch(w, 92, 92, (pen) =>
    pen.stroke(oval(46, 46, 42), lit(GOLD, 0.3), 3, 0.7) + pen.at(46 - drawWords(pen, '？', 46).width / 2, 8, drawWords(pen, '？', 46, DARK).drawing))],
  [/yeqian_(bfjd|bfyc|ckph)(2)?_ysz$/, (w) => {
    const [text, sight] = PAGES[w.caught[0]!]!;
    return tab(w, 130, 116, text, !!w.caught[1], (pen) => fit(pen, drawFunction(pen, sight)));
  }],
] satisfies readonly Rule[];
