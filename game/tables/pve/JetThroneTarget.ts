import type { ById, Id, Int } from '../kinds';

/** What the player gets for so many cells gained. */
export interface JetThroneTarget {
  DegreeCnt: Int;
  RewardNo: Id<'RewardData'>;
}

/** By difficulty, and by target. */
export type Table = ById<ById<JetThroneTarget>>;
