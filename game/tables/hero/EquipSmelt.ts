import type { ById, Id, Int } from '../kinds';

/** What a piece melts down to. What its levels have cost comes back besides. */
export interface EquipSmelt {
  ItemNo: Id<'ItemData'>;
  ItemCnt: Int;
}

/** By kind of item and rarity. */
export type Table = ById<ById<EquipSmelt>>;
