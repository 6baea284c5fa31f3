import { type Colour, dim, lit, mix } from './colours';
import { Dice } from './Dice';
import { ACTORS } from './figures/actors';
import type { Figure } from './figures/Figure';
import { heroBody } from './figures/hero';
import { monsterBody, type MonsterKind, monsterKind } from './figures/monster';
import { roomOf } from './fit';
import { box, type Pen } from './Pen';
import { embed } from './raster';
import { rowsOf } from './rows';

export interface Person {
  figure: Figure;
  /** Where the head is, and how much room it takes. */
  head: readonly [x: number, y: number, size: number];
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
  const [key, row] = hero ?? [id, undefined];
  const actor = Object.hasOwn(ACTORS, id) ? ACTORS[id] : undefined;
  const figure = heroBody(actor ?? { id: key, camp: row?.Camp, career: row?.Career, rarity: row?.Rarity, fashion });
  return { figure, head: [3, -110, 110], colour: CAMP_COLOURS[row?.Camp ?? actor?.camp ?? 0] ?? '#c9a24a' };
}

/** Where the kinds of monsters have their heads. */
const HEADS: Record<MonsterKind, Person['head']> = {
  wolf: [30, -82, 96], slime: [0, -44, 112], bat: [0, -68, 112], golem: [8, -116, 112], plant: [6, -98, 108],
  ghost: [8, -86, 104], turtle: [36, -60, 112], bird: [12, -90, 104],
  dragonling: [26, -102, 106], guard: [3, -112, 116], spider: [14, -42, 116], boss: [8, -152, 140],
  jelly: [0, -80, 116], whale: [40, -68, 150], bandit: [3, -110, 108],
};

export function creature(id: string, name: string, camp = 0, kind?: MonsterKind): Person {
  const row = { id, name, ...(camp && { camp }), ...(kind && { kind }) };
  return { figure: monsterBody(row), head: HEADS[monsterKind(row)], colour: CAMP_COLOURS[camp] ?? '#8a6fb0' };
}

const PETS: readonly (readonly [RegExp, MonsterKind])[] = [
  [/[貂狐猫兔鼠狼犬]/, 'wolf'], [/[鲤鱼鲸]/, 'whale'], [/[团球泡]/, 'slime'], [/[凤鸟雀鹤羽]/, 'bird'], [/[龙蛟]/, 'dragonling'],
  [/[龟]/, 'turtle'], [/[灯灵]/, 'ghost'], [/[水母]/, 'jelly'],
];

/** A spirit that follows the player: small and friendly. */
export function petOf(id: string): Person {
  const name = String(rowsOf('ItemData')[id]?.ItemName ?? rowsOf('ElfData')[id]?.Name ?? '');
  const kind = PETS.find(([word]) => word.test(name))?.[1] ?? new Dice(`pet ${id}`).pick(
    ['slime', 'bird', 'dragonling', 'turtle', 'jelly', 'bat', 'whale', 'wolf'] as const,
  );
  return creature(`pet ${id}`, name, 0, kind);
}

/** A ground of light behind a person. */
function behind(pen: Pen, [x, y, width, height]: readonly [number, number, number, number], colour: Colour) {
  return pen.flat(
    box(x, y, width, height),
    pen.bloom(0.5, 0.38, 0.78, lit(colour, 0.6), mix(colour, lit(colour, 0.2), 0.5), dim(colour, 0.55)),
  );
}

/** Head and shoulders, filling the picture. */
export function drawHead(person: Person, width: number, height: number): string {
  const { figure, head: [x, y, size], colour } = person;
  const { pen } = figure;
  if (height < width * 0.85) {
    return pen.svg(
      width, height, embed(drawHead(person, 120, 120), [0, 0, width, height], Math.min(6, (width * 2) / 120)),
    );
  }
  const view = [x - size / 2, y - size * 0.55, size, (size * height) / width] as const;
  return pen.svg(width, height, behind(pen, view, colour) + figure.posed('loading', 0), view);
}

/** The whole figure, standing. */
export function drawFigure({ figure, colour }: Person, width: number, height: number, ground = false) {
  const { pen } = figure;
  const art = figure.posed('loading', 0);
  const { x, y, width: w, height: h } = roomOf(pen, art, [-200, -320, 400, 360], 100, 40) ?? {
    x: -50, y: -100, width: 100, height: 100,
  };
  const scale = Math.min(width / w, height / h) * 0.97;
  const view = [x + w / 2 - width / scale / 2, y + h - height / scale, width / scale, height / scale] as const;
  return pen.svg(width, height, (ground ? behind(pen, view, colour) : '') + art, view);
}
