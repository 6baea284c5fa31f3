import type { ById, Id, Int } from '../kinds';

/** What the next level of a piece costs. */
export interface EquipStreng {
  Cash: Int;
  ItemNo: Id<'ItemData'>;
  ItemCnt: Int;
}

/** By kind of item, rarity, and the level that it has then: god equipment and soul jades. */
export type Table = ById<ById<ById<EquipStreng>>>;
