import { readFileSync } from 'node:fs';
import type { Tables } from '../../build/types/tables';
import { readShapes, type Shape } from '../data/schema';
import { filesIn, isThere, readOnce } from '../data/sources';
import { readTables, type Table } from '../data/tables';

/** Where an item comes from and what takes it: columns of tables, and files of the sandbox. */
export interface Flow {
  readonly no: number;
  readonly name: string;
  readonly from: readonly string[];
  readonly use: readonly string[];
}

/** By number. */
type Places = Map<string, Set<string>>;

const SHARED = 'game/tables/shared.ts';
/** Columns and tables that name an item because they give it. */
const GIVES = new RegExp([
  '^(SkyCrackShop|TreasuresHuntRate|ThemeactivityFuXingDrawPool|Shop(QuickBuyData|ItemLibData|DayRefSure)|LimitExchange|ElfLottery(Atlas|Rate)|WishingRateData|FateTempleBattleCnf|(MagicData|ExlusiveItems).ItemNo|PyxUnlockData$)',
  '(MergeItemNo|ForgeItemNo|GetItem|SecItemNo|UpItemNo|RewardItemNo|CrystalItem)$',
].join('|'));
/** They only show what others give. */
const SHOWS = /Show|Preview|PotentialIll|RecArray|LifeRune(Data|Previe)|AirShip/;
/** Files of the sandbox where heroes and their things grow; those of its other features give. */
const GROWING = /^sandbox\/(hero|magic|bag)\//;
const COMMENTS = /\/\*[^]*?\*\/|\/\/ .*/g;
const NOT_PLAYED = /\/(art|gm|people)\/|\.test\.|bag\/bag\.ts|Worn\.ts|wornDestiny/;
const [GOODS, FRAGMENT] = [1, 2];
const CARDS = [101, 123];
/** Nobody has them: they are the pictures of runes and of a soul disk's core, and samples of what a thing of their kind shows. */
const PICTURES = [50003, 50004, 190001, 190002, 201016];

/** Calls for each row of another table that a value names, with the column that names it. */
function eachName(table: Table, see: (other: string, row: string, column: string) => void): void {
  const shared = isThere(SHARED) ? readOnce(SHARED, readShapes) : {}, named = (type: string) => table.shapes[type] ?? shared[type]!;
  const look = (value: any, shape: Shape, column: string): void => {
    if (shape.is === 'name') return look(value, named(shape.name), column);
    if (shape.is === 'row') return see(shape.table, `${value}`, column);
    if (shape.is === 'union') return shape.of.forEach((one) => look(value, one, column));
    if (typeof value !== 'object' || value === null) return;
    if (shape.is === 'list' || shape.is === 'map') Object.values(value).forEach((one) => look(one, shape.of, column));
    if (shape.is === 'tuple') shape.of.forEach((one, i) => look(value[i], one, column));
    if (shape.is !== 'record') return;
    const base = shape.base ? named(shape.base) : undefined, fields = { ...(base?.is === 'record' && base.fields), ...shape.fields };
    for (const [key, one] of Object.entries(value)) if (fields[key]) look(one, fields[key].shape, `${table.name}.${key}`);
  };
  look(table.rows, table.shapes['Table'] ?? { is: 'map', key: 'number', of: { is: 'name', name: table.name } }, table.name);
}

/** All items, with what the tables and the sandbox say of them. */
export function itemFlows(): Flow[] {
  const { tables } = readTables(), rowsOf = <K extends keyof Tables>(name: K): Tables[K] => tables.find((one) => one.name === name)!.rows;
  const items = rowsOf('ItemData'), from: Places = new Map(), use: Places = new Map(), rewards: Places = new Map();
  const add = (to: Places, no: string | number, where: string) => void to.set(`${no}`, (to.get(`${no}`) ?? new Set()).add(where));
  for (const table of tables) {
    eachName(table, (other, row, column) => {
      if (SHOWS.test(column)) return;
      if (other === 'RewardData') add(rewards, row, column);
      if (other === 'ItemData') add(GIVES.test(column) ? from : use, row, column);
    });
    const keys = Object.keys(table.rows), isOfItems = table.name !== 'ItemData' && keys.length > 0 && keys.every((key) => key in items);
    if (isOfItems) for (const key of keys) add(GIVES.test(table.name) ? from : use, key, table.name);
  }
  for (const file of filesIn('sandbox', '.ts').filter((one) => !NOT_PLAYED.test(one))) {
    const numbers = readFileSync(file, 'utf8').replace(COMMENTS, '').match(/(?<![\w.])\d{5,8}(?!\w)|(?<=reward_no: )\d+/g) ?? [];
    for (const no of numbers) add(!(no in items) ? rewards : GROWING.test(file) ? use : from, no, file);
  }
  const sold = Object.values(rowsOf('SkinShopItems')).filter(({ VAmount, ChongZhiId }) => VAmount || ChongZhiId);
  for (const [no, { RelaKey: { FHeroNo, FashionNo } = {} }] of Object.entries(items)) {
    if (sold.some((skin) => skin.HeroNo === FHeroNo && skin.FashionNo === FashionNo)) add(from, no, 'SkinShopItems');
  }
  for (const [no, groups] of Object.entries(rowsOf('RewardData'))) {
    const things = groups.flat().filter(({ RewardTag = 'item' }) => RewardTag === 'item');
    for (const { ItemNo } of things) for (const column of rewards.get(no) ?? []) add(from, ItemNo!, column);
  }
  return Object.entries(items).map(([key, { ItemName, Kind, SubKind, CanUse, UseWay = [] }]) => {
    const no = Number(key), own = CanUse ? ['opened'] : Kind === FRAGMENT ? ['merged'] : Kind !== GOODS ? ['worn'] : CARDS.includes(SubKind) ? ['eaten'] : [];
    const ways = UseWay.map((way: number) => `way ${way}`), uses = [...own, ...ways, ...(use.get(key) ?? [])];
    return { no, name: ItemName, from: [...(from.get(key) ?? [])], use: PICTURES.includes(no) ? [] : uses };
  });
}
