import type { ById, Id, Int } from '../kinds';

/** What the places of the top teams bring at the end, band by band: each goes on to its rank. */
export interface WorldChampionRankReward1 {
  Rank: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<WorldChampionRankReward1>;
