import type { ById, Id, Int } from '../kinds';

/** What players get for how far they have come in a ranking. */
export interface IntegralRewardData {
  /** {0} is how far. */
  Goal: string;
  Rewards: { Score: Int; RewardNo: Id<'RewardData'> }[];
}

export type Table = ById<IntegralRewardData>;
