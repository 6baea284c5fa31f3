import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { PROP_NAME } from '../../src/framework/util/constants';
import { ItemKind } from '../../src/records/itemKinds';
import { readTables } from '../../tools/data/tables';
import { ACTORS } from './figures/actors';
import { functionNames } from './functions';
import { rowsOf } from './rows';

const ROOT = fileURLToPath(new URL('../..', import.meta.url));

/** Names in quotes: pictures by their ending, skeletons by how they are made. Sheets are no pictures of their own. */
const PICTURE = /['"]((?!sheet)[a-z][\w/-]*(?:_png|_jpg|_fnt|\.png|\.jpg))['"]/gi;
/** What a tab with a picture is called after: one for the dark and one for the lit tab. */
const TAB = /\bdarkImg: '(\w+_\w+)'/g;
const SKELETON = /(?:createDB\(|setBgEft\(|\bdbName: |\beffect = )'(\w+)'/g;
/** What the code chooses between two of: rank_${won ? 'up' : 'down'}_png. */
const CHOICE = /`([\w/]*)\$\{[^{}`]* \? ('\w*'|\d+) : ('\w*'|\d+)\}([\w.]*)`/g;
/** Whatever else it puts together stands beside it, in a comment: tower_gate_{1..5}_png dragon/ui/door{1,2} */
const COMMENT = /\/(?:\/|\*\*) (.*)/g;
const LIST = /(?<![^ \n])(?:(?:[\w./]|\{[\w.,]*\})*(?:_png|_jpg|_fnt|\.png|\.jpg)|(?:dragon|mc)\/(?:[\w/]|\{[\w.,]*\})+)(?![^ \n.,])/g;

/** The same for everybody: how attributes and functions look. */
const COMMON = [`attrImg_{${PROP_NAME.join().toUpperCase()}}{,_1}_png`, `icon/funcicons/{${functionNames.join()}}.png`];

/** A name with each of the words that its braces hold: {a,b}, or {1..5}. */
function* spelled(name: string): Generator<string> {
  const [hole, words] = /\{([^}]*)\}/.exec(name) ?? [];
  if (hole === undefined) return yield name;
  const [first, last] = words!.split('..').map(Number);
  const all = last === undefined ? words!.split(',') : Array.from({ length: last - first! + 1 }, (_, i) => `${first! + i}`);
  for (const word of all) yield* spelled(name.replace(hole, () => word));
}

/** An item that was put on is one of its kind: nobody pays with it. */
const WORN: readonly unknown[] = [ItemKind.EQUIP, ItemKind.SOUL_JADE, ItemKind.STONE, ItemKind.CHIP, ItemKind.SOUL];

/** How items look as a price, and in a circle. */
function ofItems(): string[] {
  return Object.values(rowsOf('ItemData')).flatMap(({ IconNo, Kind, IsCircle }) => [
    ...(WORN.includes(Kind) ? [] : [`icon/currency/propItem/small_item_${IconNo}.png`]),
    ...(IsCircle ? [`icon/itemCircle/${IconNo}.png`] : []),
  ]);
}

/** All that shows a hero in another look. */
function ofSkins(): string[] {
  const heroes = rowsOf('HeroData');
  const sales = Object.values(rowsOf('FashionSellData')) as unknown as { model: { HeroNo: number; FashionNo: number } }[];
  const announced = sales.map(({ model }) => `${model.HeroNo}_${model.FashionNo}`);
  return Object.entries(rowsOf('FashionData')).flatMap(([no, skins]) =>
    Object.keys(skins).flatMap((skin) => {
      const { Icon, Modle, Paint } = heroes[no]!;
      const heads = ['avatar/small', 'avatar/head', 'avatar/pvpHead'].map((folder) => `icon/${folder}/${Icon}_s${skin}.png`);
      const portraits = ['paint', 'skinPaint', 'fightCard'].map((folder) => `icon/${folder}/${Paint}_s${skin}.png`);
      const isAnnounced = announced.includes(`${no}_${skin}`);
      const sale = ['actpushtitlebg', 'actlimitbg', ...(isAnnounced ? ['actpushbg', 'actpushmask', 'actpushtimebg'] : [])];
      const effects = ['acttitle', 'actlimit', ...(isAnnounced ? ['actpushlight', 'actpushtitle'] : [])];
      return [
        `dragon/entity/${Modle}_s${skin}`, `icon/skinPaint/${Paint}.png`, `icon/npcPhoto/${no}_s${skin}.png`,
        `icon/npcAll/${no}_s${skin}.png`, ...heads, ...portraits,
        ...sale.map((part) => `img_fashion_${part}_${no}_${skin}_png`),
        ...effects.map((part) => `dragon/ui/fashion_${part}_${no}_${skin}`),
      ];
    }),
  );
}

/** The skeletons that have times: figures of battles, and those of screens. The tables name the effects of battles. */
function inAnimations(named: ReadonlySet<string>): string[] {
  const keys = (folder: string) =>
    readdirSync(join(ROOT, 'game/anim', folder)).flatMap((file) =>
      Object.keys(JSON.parse(readFileSync(join(ROOT, 'game/anim', folder, file), 'utf8'))),
    );
  return [
    ...keys('battle').map((name) => `dragon/entity/${name}`),
    ...[...Object.keys(ACTORS), ...keys('ui').filter((name) => !named.has(`dragon/effect/${name}`))].map((name) => `dragon/ui/${name}`),
  ];
}

/** The pages that show widgets and art to those who work on them: no player comes there. */
const FOR_US = /^gallery\/([^/]+$|kit\/|pages\/)/;

/** What the activities of theme events are about, as the server names it. */
function ofEvents(): string[] {
  const folder = join(ROOT, 'sandbox/activity/event');
  const texts = readdirSync(folder).map((file) => readFileSync(join(folder, file), 'utf8'));
  return texts.flatMap((text) => [...text.matchAll(/\bimage: '([\w-]+)'/g)].map(([, name]) => `ui2/themeBg/${name}.png`));
}

/** The pictures that the operator can have in another form. */
const alternates = (): string[] =>
  JSON.parse(readFileSync(join(ROOT, 'game/files/config/sexyUrl.json'), 'utf8')).map((path: string) => `sexy/${path}`);

/** What a text names, and what it says that its code puts together. */
function* namesIn(text: string): Generator<string> {
  for (const [, name] of text.matchAll(PICTURE)) yield name!;
  for (const [, name] of text.matchAll(TAB)) yield* [`${name}_ysz_png`, `${name}2_ysz_png`];
  for (const [, name] of text.matchAll(SKELETON)) yield `dragon/ui/${name}`;
  const choices = [...text.matchAll(CHOICE)].map(([, begin, one, other, end]) => `${begin}{${one},${other}}${end}`.replaceAll("'", ''));
  const comments = [...text.matchAll(COMMENT)].map(([, words]) => words);
  for (const [list] of [...choices, ...comments].join('\n').matchAll(LIST)) yield* spelled(list);
}

function inFiles(folder: string): string[] {
  const files = readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' });
  return files
    .filter((file) => /\.(ts|json)$/.test(file) && !file.endsWith('.test.ts') && !FOR_US.test(file))
    .flatMap((file) => [...namesIn(readFileSync(join(ROOT, folder, file), 'utf8'))]);
}

/**
 * All pictures, skeletons and sounds that the tables and the windows are known to ask for, by name or address. What a
 * column is shown with stands in the type of its table.
 */
export function artNames(): string[] {
  const named = new Set([
    ...inFiles('game/tables'), ...inFiles('src'), ...readTables().art, ...COMMON.flatMap((name) => [...spelled(name)]), ...alternates(), ...ofItems(),
    ...ofSkins(), ...ofEvents(),
  ]);
  return [...new Set([...named, ...inAnimations(named)])].sort();
}
