import type { ById, Id, Int } from '../kinds';

/** What another star of a spirit costs: copies of it that have some stars already, and an item. */
export interface ElfUpStar {
  NeedElf: { StarCnt: Int; NeedCnt: Int };
  NeedItem: { ItemNo: Id<'ItemData'>; ItemCnt: Int };
}

/** By rarity, then by the star to reach. */
export type Table = ById<ById<ElfUpStar>>;
