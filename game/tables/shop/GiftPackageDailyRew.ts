import type { Id, Int } from '../kinds';

/** What whoever buys all packs of the day gets, by the age of the server in days. */
export interface GiftPackageDailyRew {
  Start: Int;
  End: Int;
  Reward: Id<'RewardData'>;
}
