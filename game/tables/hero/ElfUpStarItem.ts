import type { Id, Int } from '../kinds';

/** What a spirit becomes by another star; those that are not here have their last one. */
export interface ElfUpStarItem {
  NextItemNo: Id<'ItemData'>;
  NeedCnt: Int;
}
