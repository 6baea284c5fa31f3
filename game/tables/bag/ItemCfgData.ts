import type { Id, Int } from '../kinds';

/** Settings of the bag. */
export interface ItemCfgData {
  /** The coupons that can pay a purchase, in the order in which they are offered. */
  ChongzhiItems: Id<'ItemData'>[];
  /** The star rank that the sale window begins with. */
  SellRare: Int;
  /** Where equipment comes from. */
  EquipWay: Id<'ItemWayData'>[];
}

export type Table = ItemCfgData;
