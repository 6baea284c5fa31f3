import type { Id, Int } from '../kinds';

/** What the forge makes of an item, by the item that it takes. */
export interface EquipForgeData {
  ForgeItemNo: Id<'ItemData'>;
  ConsumeCnt: Int;
  ConsumeCash: Int;
  /** 1 for the best of its kind. */
  MaxEquip?: Int;
}
