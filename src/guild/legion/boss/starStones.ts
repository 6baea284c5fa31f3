import { Conf } from '../../../framework/config/Conf';
import { AttrUtil } from '../../../records/AttrUtil';
import type { BagItemInfo } from '../../../records/BagItemInfo';

/** Those of the first kind have places 1 to 6, a core only the last one. */
export const StoneKind = { SUIT: 1401, CORE: 1402 } as const;
export const PLACES = [1, 2, 3, 4, 5, 6, 7] as const;
export const CORE_PLACE = 7;

/** By place: true for the core, the suits of better stones for the others. */
export type StoneMarks = Record<number, true | Record<number, true>>;

export const isCore = ({ ItemNo }: Pick<BagItemInfo, 'ItemNo'>): boolean => Conf.ItemData[ItemNo]?.SubKind === StoneKind.CORE;
export const rareOf = ({ ItemNo }: Pick<BagItemInfo, 'ItemNo'>): number => Conf.ItemData[ItemNo]?.Rare ?? 0;

/** The suits of a stone; none of a core. */
export function suitsOf(itemNo: number): readonly number[] {
  const { PrdfixNo, SuffixNo } = Conf.ArmyGroupItem[itemNo] ?? {};
  return PrdfixNo && SuffixNo ? [PrdfixNo, SuffixNo] : [];
}

/** What a stone adds: "攻击+1.5%". */
export const attrsOf = (itemNo: number): string[] =>
  AttrUtil.getAttrArr(Conf.ArmyGroupItem[itemNo]?.Attr ?? {}).map(({ attrName, attrValue }) => `${attrName}+${attrValue}`);

/** Two stones with the same name are not worn at once. */
export const pairOf = (itemNo: number): string => suitsOf(itemNo).join('_');

const marked = (stone: BagItemInfo): Record<number, true> => Object.fromEntries(suitsOf(stone.ItemNo).map((suit) => [suit, true]));

/** Which places could hold something better, as far as the player has it. */
export function risingStones(stones: readonly BagItemInfo[]): StoneMarks {
  const worn = new Map<number, BagItemInfo>(), pairs = new Set<string>(), marks: StoneMarks = {};
  for (const stone of stones) {
    const place = stone.ArmyStarsPos;
    if (!place || worn.has(place)) continue;
    worn.set(place, stone);
    pairs.add(pairOf(stone.ItemNo));
  }
  const free = stones.filter(({ ArmyStarsPos }) => !ArmyStarsPos), core = worn.get(CORE_PLACE);
  if (free.some((stone) => isCore(stone) && (!core || rareOf(stone) > rareOf(core)))) marks[CORE_PLACE] = true;

  const byPair = new Map<string, BagItemInfo[]>();
  for (const stone of free) {
    if (!isCore(stone)) byPair.set(pairOf(stone.ItemNo), [...(byPair.get(pairOf(stone.ItemNo)) ?? []), stone]);
  }
  const others = [...byPair].filter(([pair]) => !pairs.has(pair)).map(([, [stone]]) => marked(stone!));
  for (const place of PLACES) {
    if (place === CORE_PLACE) continue;
    const own = worn.get(place), better = own && byPair.get(pairOf(own.ItemNo))?.find((stone) => rareOf(stone) > rareOf(own));
    const found = own ? (better ? [marked(better)] : []) : others;
    if (found.length) marks[place] = Object.assign({}, ...found);
  }
  return marks;
}
