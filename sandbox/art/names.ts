import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { rowsOf } from './rows';

const ROOT = fileURLToPath(new URL('../..', import.meta.url));

/** The names and addresses of pictures that stand in quotes in the files of a folder. */
export function namesIn(folder: string): string[] {
  const files = readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' });
  const found = new Set<string>();
  for (const file of files.filter((name) => /\.(ts|json)$/.test(name) && !/\.test\.ts$/.test(name))) {
    const text = readFileSync(join(ROOT, folder, file), 'utf8');
    for (const [, name] of text.matchAll(/['"]([\w][\w/-]*(?:_png|_jpg|_fnt|\.png|\.jpg))['"]/g)) found.add(name!);
  }
  return [...found];
}

/** What the rows of tables are shown as, though no column holds the whole address. */
export function namesOfRows(): string[] {
  const each = (table: string, make: (row: Record<string, any>, key: string) => (string | false | undefined)[]) =>
    Object.entries(rowsOf(table)).flatMap(([key, row]) => make(row, key));
  const people = (row: Record<string, any>) => [
    `icon/avatar/small/${row.Icon}.png`, `icon/avatar/head/${row.Icon}.png`, `icon/avatar/pvpHead/${row.Icon}.png`,
    row.Paint && `icon/paint/${row.Paint}.png`, row.HeroImg && `icon/npcAll/${row.HeroImg}.png`,
  ];
  const names = [
    ...each('ItemData', (row) => [`icon/item/${row.IconNo}.png`, row.IsCircle && `icon/itemCircle/${row.IconNo}.png`, row.Kind === 13 && `huhuan_${row.SubKind}_png`]),
    ...each('ItemVirtualData', (row) => [`icon/item/${row.IconNo}.png`, `icon/currency/currency_${row.IconNo}.png`]),
    ...each('HeroData', people),
    ...each('HeroData', (row, key) => [`icon/takeCard/${key}.png`, `icon/fightCard/${row.Icon}.png`]),
    ...each('MonsterData', people),
    ...each('HeroColor', (row) => [`${row.HeroBg}_1_png`, `${row.HeroBg}_2_png`, `${row.HeroCircleBg}_png`]),
    ...each('HeadFrameData', (row) => [`icon/headSkin/${row.IconId}.png`]),
    ...each('NameTitleListCnf', (_, key) => [`icon/nameTitle/${key}.png`]),
    'com_camp_0_png',
    ...[0, 1, 3, 4, 5, 7, 10, 11].flatMap((page) => [`hero_details_tab${page}_select_png`, `hero_details_tab${page}_unSelect_png`]),
    ...[1, 2, 3, 4, 5, 6, 8, 9].map((camp) => `hero_details_back_${camp}_jpg`),
    ...[0, 1, 2, 3, 4, 5].map((place) => `hero_equip_empty${place}_png`),
    ...[1, 2, 3, 4].map((career) => `com_career_${career}_png`),
    ...[1, 2, 3].map((rarity) => `com_rarity_${rarity}_png`),
    ...['default', 1, 2, 3, 4, 5, 6].flatMap((step) => ['s_', ''].map((size) => `ui2/herorare/${size}yxsj_hero_mask${step}.png`)),
    ...each('ChatEmojiData', (group) => Object.values(group).map(({ Photo }) => `icon/chat/emoji/chat_emoji_${Photo}.png`)),
    ...[1, 2, 3, 4, 5, 6, 8, 9].flatMap(
      (camp) => [`com_camp_${camp}_png`, `avata_com_camp_${camp}_png`, `img_public_camp_${camp}_png`],
    ),
  ];
  return [...new Set(names.filter((name): name is string => !!name))];
}

/** Every picture that the tables and the windows are known to ask for. */
export const artNames = () => [...new Set([...namesIn('game/tables'), ...namesOfRows(), ...namesIn('src')])].sort();
