import type { ById, Int } from '../kinds';

/** What an item gives that stands for idle earnings, by its rarity. */
export interface ItemHookData {
  /** Of how many seconds. */
  Time: Int;
}

export type Table = ById<ItemHookData>;
