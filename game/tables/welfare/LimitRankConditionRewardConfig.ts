import type { ById, Id, Int } from '../kinds';

/** What places of a ranking bring to who has at least so many points. */
export interface LimitRankConditionRewardConfig {
  RankMin: Int;
  RankMax: Int;
  Condition: Int;
  RewardNo: Id<'RewardData'>;
}

/** By the type of the activity, then the best places first. */
export type Table = ById<ById<LimitRankConditionRewardConfig>>;
