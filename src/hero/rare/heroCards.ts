import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { campsOf } from '../../records/campsOf';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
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

export function servesCamp(itemNo: number, camp: number): boolean {
  return !camp || campsOf(Conf.ItemData[itemNo]?.RelaKey?.AllItemHero?.UseCamp).includes(camp);
}

/** May a universal card stand for that hero at that rank? */
export function servesHero(itemNo: number, heroNo: number, rare: number, onlyNoble: boolean): boolean {
  const hero = HeroConfigsHelper.getHeroDataCnf(heroNo);
  if (!hero || (onlyNoble && hero.Rarity !== NOBLE)) return false;
  return servesCamp(itemNo, hero.Camp) && Conf.ItemData[itemNo]?.RelaKey?.AllItemHero?.HeroRare === rare;
}
