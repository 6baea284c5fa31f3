import type { Id } from '../kinds';

/** What a new player gets, by the days since he began. */
export interface NDaySigninRewardCnf {
  RewardNo: Id<'RewardData'>;
}
