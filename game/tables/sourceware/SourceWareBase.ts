import type { Id, Int } from '../kinds';

/** What holds for all source wares. */
export interface SourceWareBase {
  /** The first ware of this rarity opens copies. */
  CopyRare: Int;
  MaxCopyCnt: Int;
  CopyItemNo: Id<'ItemData'>;
}

export type Table = SourceWareBase;
