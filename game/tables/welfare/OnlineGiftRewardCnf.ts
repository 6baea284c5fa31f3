import type { ById, Id, Int } from '../kinds';

/** What players get for staying, after so many minutes. */
export interface OnlineGiftRewardCnf {
  Minutes: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<OnlineGiftRewardCnf>;
