import type { Art, ByName, Id, Int } from '../kinds';

/** What is counted but lies in no bag, by its name in small letters. */
export interface ItemVirtualData {
  ItemName: string;
  Name?: string;
  IconNo: Art<'icon/item/{}.png' | 'icon/currency/currency_{}.png'>;
  IsCircle?: Int;
  Rare: Int;
  Info: string;
  /** Where it comes from; see `ItemData`. */
  ItemWay?: Id<'ItemWayData'>[];
  JudgeItemWay?: Id<'ItemWayData'>[];
  ItemWayIsHide?: Int;
}

export type Table = ByName<ItemVirtualData>;
