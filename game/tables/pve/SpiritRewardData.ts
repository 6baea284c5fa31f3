import type { Id, Int } from '../kinds';

/** What the places of the spirit tower's ranking get. */
export interface SpiritRewardData {
  Start: Int;
  End: Int;
  Reward: Id<'RewardData'>;
}
