import type { ById, Id, Int } from '../kinds';

/** The eggs that can be hatched. */
export interface HatchEggData {
  /** Seconds. */
  Time: Int;
  /** The chances of the rarities of what comes out. */
  Rates: ById<Int>;
  /** So much of the other gift comes with it. */
  RewardNum?: Int;
  /** So many become one better egg. */
  MergeItemNo?: Id<'ItemData'>;
  MergeCnt?: Int;
}
