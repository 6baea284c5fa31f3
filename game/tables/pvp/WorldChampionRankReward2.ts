import type { ById, Id, Int } from '../kinds';

/** The same for the places after the selection. */
export interface WorldChampionRankReward2 {
  Rank: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<WorldChampionRankReward2>;
