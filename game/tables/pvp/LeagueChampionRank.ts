import type { ById, Id, Int } from '../kinds';

/** What the places of the peak championship bring, band by band: each goes on to its rank. */
export interface LeagueChampionRank {
  Rank: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<LeagueChampionRank>;
