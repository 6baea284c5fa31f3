import type { ById, Id, Int } from '../kinds';

/** What the next star of a strange fire costs. */
export interface MagicElfStrengData {
  /** Copies of the same item. */
  ItemCnt: Int;
  NeedCash: Int;
  ItemNeed: { itemNo: Id<'ItemData'>; num: Int }[];
  /** From this day of the server and this level of the player on. */
  StartDay: Int;
  Grade: Int;
}

/** By item and star. */
export type Table = ById<ById<MagicElfStrengData>>;
