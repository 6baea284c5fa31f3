import type { ById, Id } from '../kinds';

/** The chests of the star chapters. */
export interface JingjieFightStarRewardCnf {
  RewardNo: Id<'RewardData'>;
}

/** By chapter, and by the stars that open them. */
export type Table = ById<ById<JingjieFightStarRewardCnf>>;
