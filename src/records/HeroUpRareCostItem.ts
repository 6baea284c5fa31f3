import { Conf } from '../framework/config/Conf';
import { HERO_LOCK_TYPE2 } from '../framework/util/constants';
import { campsOf } from './campsOf';
import { HeroItemInfo } from './HeroItemInfo';

let made = 0;

/** One piece of a hero card of the bag, chosen as material for a star rank as a hero would be. */
export class HeroUpRareCostItem extends HeroItemInfo {
  /** All camps that take it. */
  declare Camp: number & readonly number[];
  hashId = ++made;
  /** Its stack in the bag. */
  id4Item?: number;
  /** The same of a card that serves several camps. */
  universalCardId?: number;
  itemNo!: number;
  CampImg?: number;
  Rarity?: number;
  Career?: number;

  static create(stackId: number, itemNo: number, isUniversal = false): HeroUpRareCostItem {
    const { AllItemHero, Rare, Camp = [], CampImg, Rarity, Career } = Conf.ItemData[itemNo]?.RelaKey ?? {};
    const card = new HeroUpRareCostItem();
    const { hashId } = card;
    return Object.assign(card, {
      itemNo, HeroNo: 0, Rare, CampImg, Rarity, Career, LockType: HERO_LOCK_TYPE2,
      Camp: isUniversal ? campsOf(AllItemHero?.UseCamp) : Camp,
      // A text, so that no hero has the same.
      Id: isUniversal ? `${hashId}universal${stackId}` : `${hashId}citem${stackId}`,
      ...(isUniversal ? { universalCardId: stackId } : { id4Item: stackId }),
    } as unknown as Partial<HeroUpRareCostItem>);
  }

  /** Is it a card, and no hero? `universalToo` also counts those that serve several camps. */
  static isCostItem(entry: object, universalToo = false): entry is HeroUpRareCostItem {
    return !!(entry as HeroUpRareCostItem).id4Item || (universalToo && HeroUpRareCostItem.isUniversalCard(entry));
  }

  static isUniversalCard(entry: object): boolean {
    return !!(entry as HeroUpRareCostItem).universalCardId;
  }

  override suits(camp: number, career: number, rarity: number): boolean {
    return (!camp || this.Camp.includes(camp)) && (!career || this.Career === career) && (!rarity || this.Rarity === rarity);
  }
}
