import type { Id, Int } from '../kinds';

/** What makes a chip of the next rarity out of several, by their rarity. */
export interface SourceChipCompound {
  /** So many chips go into it, with the one that rises. */
  NeedChips: { itemCnt: Int };
  NeedItems?: { ItemNo: Id<'ItemData'>; ItemCnt: Int };
}
