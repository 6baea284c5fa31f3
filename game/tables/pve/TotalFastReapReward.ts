import type { Id } from '../kinds';

/** What everybody gets when so many players have bought the privilege of fast hooks. */
export interface TotalFastReapReward {
  NRewardNo: Id<'RewardData'>;
  /** For the buyers. */
  SRewardNo: Id<'RewardData'>;
}
