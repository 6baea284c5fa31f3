import { type Colour, dim, lit, mix } from './colours';
import { ACTORS, PLAYERS } from './figures/actors';
import type { Figure } from './figures/Figure';
import { heroBody } from './figures/hero';
import { monsterBody, type MonsterKind } from './figures/monster';
import { newcomer } from './figures/newcomer';
import { petKind } from './figures/pets';
import { roomOf } from './fit';
import { box, type Pen } from './Pen';
import { embed } from './raster';
import { rowsOf } from './rows';

export interface Person {
  figure: Figure;
  colour: Colour;
}

const CAMP_COLOURS = [
  '#c9a24a', '#4f8fd8', '#d8583c', '#3fa880', '#b07a42', '#e0a838', '#7a52b8', '#a8508a', '#5a5a8a', '#4a98a8',
];

/** The row that has this number, icon or portrait, with its key. */
function find(table: string, id: string) {
  const rows = rowsOf(table);
  const same = (key: string) => key === id || String(rows[key]!.Icon) === id || String(rows[key]!.Paint) === id;
  const key = Object.hasOwn(rows, id) ? id : Object.keys(rows).find(same);
  return key === undefined ? null : ([key, rows[key]!] as const);
}

/** Who stands behind a number or a name, dressed for one of his fashions; the same one as moves in battles. */
export function personOf(id: string, fashion = 0): Person {
  const hero = find('HeroData', id);
  const monster = hero ? null : find('MonsterData', id);
  if (monster) return creature(monster[0], monster[1].Name, monster[1].Camp);
  const guest = newcomer(id);
  if (guest?.isMonster) return creature(id, guest.name, guest.camp);
  const [key, row] = hero ?? [id, undefined];
  const actor = [ACTORS, PLAYERS].find((some) => Object.hasOwn(some, id))?.[id];
  const figure = heroBody(actor ?? guest ?? { id: key, camp: row?.Camp, career: row?.Career, rarity: row?.Rarity, fashion });
  return { figure, colour: CAMP_COLOURS[row?.Camp ?? (actor ?? guest)?.camp ?? 0] ?? '#c9a24a' };
}

export function creature(id: string, name: string, camp = 0, kind?: MonsterKind): Person {
  const row = { id, name, ...(camp && { camp }), ...(kind && { kind }) };
  return { figure: monsterBody(row), colour: CAMP_COLOURS[camp] ?? '#8a6fb0' };
}

/** A spirit that follows the player, by its item or its creature: small and friendly. */
export function petOf(asked: string): Person {
  const items = rowsOf('ItemData'), id = String(rowsOf('ElfLotteryAtlas')[asked]?.ItemNo ?? asked);
  const name = String(items[id]?.ItemName ?? rowsOf('ElfData')[id]?.Name ?? '');
  return creature(`pet ${id}`, name, 0, petKind({ id: `pet ${id}`, name }));
}

/** A ground of light behind a person. */
function behind(pen: Pen, [x, y, width, height]: readonly [number, number, number, number], colour: Colour) {
  return pen.flat(
    box(x, y, width, height),
    pen.bloom(0.5, 0.38, 0.78, lit(colour, 0.6), mix(colour, lit(colour, 0.2), 0.5), dim(colour, 0.55)),
  );
}

/** Head and shoulders, filling the picture, with so much room around them. */
export function drawHead(person: Person, width: number, height: number, room = 1): string {
  const { figure, colour } = person;
  const { pen, face: [x, y, narrow] } = figure;
  const size = narrow * room;
  if (height < width * 0.85) {
    return pen.svg(
      width, height, embed(drawHead(person, 120, 120), [0, 0, width, height], Math.min(6, (width * 2) / 120)),
    );
  }
  const view = [x - size / 2, y - size * 0.59, size, (size * height) / width] as const;
  return pen.svg(width, height, behind(pen, view, colour) + figure.posed('loading', 0), view);
}

/** The whole figure, standing, with all that it carries. */
export function drawFigure({ figure }: Person, width: number, height: number) {
  const { pen } = figure;
  const art = figure.posed();
  return pen.svg(width, height, art, wholeView(pen, art, width, height));
}

/** What a card shows of the tallest, from the ground up. */
const CARD = 236;

/** The figure on a card. All stand there in one scale, and what they carry may leave it. */
export function drawCard(person: Person, width: number, height: number, ground = false) {
  const { figure, colour } = person;
  const { pen } = figure;
  const art = figure.posed();
  const whole = wholeView(pen, art, width, height);
  const tall = figure.isPerson ? CARD : Math.max(CARD * 0.7, whole[3]);
  const wide = (tall * width) / height;
  const view = [figure.isPerson ? 7 - wide / 2 : whole[0] + (whole[2] - wide) / 2, 12 - tall, wide, tall] as const;
  return pen.svg(width, height, (ground ? behind(pen, view, colour) : '') + art, view);
}

/** A glow that is fainter may end at the edge: nobody sees it. */
const FAINT = 14;

/** So much that nothing is left out, standing at the lower edge. */
function wholeView(pen: Pen, art: string, width: number, height: number) {
  const { x, y, width: w, height: h } = roomOf(pen, art, [-200, -320, 400, 360], 100, FAINT) ?? { x: -50, y: -100, width: 100, height: 100 };
  const scale = Math.min(width / w, height / h) * 0.97;
  return [x + w / 2 - width / scale / 2, y + h - height / scale, width / scale, height / scale] as const;
}
