import type { ById, Int } from '../kinds';

/** One thing of a reward. */
export interface RewardData {
  /** "item" where nothing is said, "hero", or the key of a money. */
  RewardTag?: string;
  /** Of an item or a hero. */
  ItemNo?: Int;
  AmountMin: Int;
  /** The chance against the others of its group. */
  RewardRate?: Int;
}

/** By number: groups, of which each gives one thing. */
export type Table = ById<RewardData[][]>;
