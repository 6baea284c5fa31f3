import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { campsOf } from '../../records/campsOf';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ItemKind } from '../../records/itemKinds';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';

const CARD = 101;
const UNIVERSAL = 123;
/** Universal cards stand for heroes of this rarity. */
const NOBLE = 4;

/** The cards of the bag that stand for a hero, or for one of a rank and a camp. */
export function cardStacks(rare?: number, camp?: number): BagItemInfo[] {
  return BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.GOODS], [CARD]).filter(({ ItemNo, Rare }) => {
    const row = Conf.ItemData[ItemNo]!;
    return (!rare || (Rare || row.Rare) === rare) && (!camp || row.RelaKey?.Camp?.includes(camp));
  });
}

export const universalStacks = (): BagItemInfo[] => BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.GOODS], [UNIVERSAL]);

/** Each piece as a material of its own. */
export const piecesOf = (stacks: readonly BagItemInfo[], isUniversal = false): HeroUpRareCostItem[] =>
  stacks.flatMap(({ Id, ItemNo, Amount }) => Array.from({ length: Amount }, () => HeroUpRareCostItem.create(Id, ItemNo, isUniversal)));

/** What is tapped goes to other places first, which take so many. */
const ELSEWHERE = 3;

/** Of cards that are alike only as many as can be used, and those that are chosen. */
export function withoutSpare(materials: readonly HeroItemInfo[], chosen: readonly HeroItemInfo[], needed: number): HeroItemInfo[] {
  const counts = new Map<number, number>();
  return materials.filter((one) => {
    if (!HeroUpRareCostItem.isCostItem(one, true) || chosen.includes(one)) return true;
    const count = (counts.get(one.itemNo) ?? 0) + 1;
    counts.set(one.itemNo, count);
    return count <= needed + ELSEWHERE;
  });
}

export function servesCamp(itemNo: number, camp: number): boolean {
  return !camp || campsOf(Conf.ItemData[itemNo]?.RelaKey?.AllItemHero?.UseCamp).includes(camp);
}

/** May a universal card stand for that hero at that rank? */
export function servesHero(itemNo: number, heroNo: number, rare: number, onlyNoble: boolean): boolean {
  const hero = HeroConfigsHelper.getHeroDataCnf(heroNo);
  if (!hero || (onlyNoble && hero.Rarity !== NOBLE)) return false;
  return servesCamp(itemNo, hero.Camp) && Conf.ItemData[itemNo]?.RelaKey?.AllItemHero?.HeroRare === rare;
}
