import type { ById, Id, Int } from '../kinds';

/** A step on the way of a ranking: so many points bring a reward, once. */
export interface LimitRankConfig {
  Condition: Int;
  RewardNo: Id<'RewardData'>;
}

/** By the type of the activity, then by step. */
export type Table = ById<ById<LimitRankConfig>>;
