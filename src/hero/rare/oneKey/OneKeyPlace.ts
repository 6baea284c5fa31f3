import type { HeroItemInfo } from '../../../records/HeroItemInfo';

/** What a place holds and wants while a hero is lifted at one press. */
export interface HeroOneKeyLeftItemData {
  /** The part of the skin that shows it. */
  itemHashCode: number;
  needCnt: number;
  Rare: number;
  target: HeroItemInfo;
  /** Copies of him, one of whom rises; or others of one kind; or any of his camp. */
  isTarget: boolean;
  isSameName: boolean;
  isOther: boolean;
}
