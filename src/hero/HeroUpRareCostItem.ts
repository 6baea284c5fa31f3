import { HeroItemInfo } from '../records/HeroItemInfo';

/** A hero card of the bag, chosen as material for a star rank as a hero would be. */
export class HeroUpRareCostItem extends HeroItemInfo {
  /** Its stack in the bag. */
  id4Item?: number;
  /** The same of a card that serves several camps. */
  universalCardId?: number;
  itemNo?: number;
  CampImg?: number;

  /** Is it a card, and no hero? `universalToo` also counts those that serve several camps. */
  static isCostItem(entry: object, universalToo = false): boolean {
    return !!(entry as HeroUpRareCostItem).id4Item || (universalToo && HeroUpRareCostItem.isUniversalCard(entry));
  }

  static isUniversalCard(entry: object): boolean {
    return !!(entry as HeroUpRareCostItem).universalCardId;
  }
}
