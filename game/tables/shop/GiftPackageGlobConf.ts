import type { Id, Int } from '../kinds';

/** What comes with the packs of the day. */
export interface GiftPackageGlobConf {
  /** On so many days all of them must have been bought for the reward. */
  Day: Int;
  /** What everybody gets each day. */
  FreeReward: Id<'RewardData'>;
}

export type Table = GiftPackageGlobConf;
