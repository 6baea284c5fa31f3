import type { ByName, Int } from '../kinds';

/** What is counted but lies in no bag, by its name in small letters. */
export interface ItemVirtualData {
  ItemName: string;
  Name?: string;
  IconNo: Int;
  IsCircle?: Int;
  Rare: Int;
  Info: string;
}

export type Table = ByName<ItemVirtualData>;
