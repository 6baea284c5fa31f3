import type { ById, Id, Int } from '../kinds';

/** What it costs to wash the elements of a core. */
export interface CoreSuit {
  CostMoney: Int;
  CostNo: Id<'ItemData'>;
  CostNum: Int;
  /** What places that keep their element add, money and items: the second entry for two, the third for three. */
  LockCost: [Int, Int][];
}

/** By the rarity of the core. */
export type Table = ById<CoreSuit>;
