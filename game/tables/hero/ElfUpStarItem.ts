import type { Id } from '../kinds';

/** What a spirit becomes by another star; those that are not here have their last one. */
export interface ElfUpStarItem {
  UpItemNo: Id<'ItemData'>;
}
