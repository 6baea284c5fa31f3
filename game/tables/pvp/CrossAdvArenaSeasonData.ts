import type { ById, Id, Int } from '../kinds';

/** What places of the adventure arena get at the end of a season, by the first of them. */
export interface CrossAdvArenaSeasonData {
  /** The last of them. */
  EndRank: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<CrossAdvArenaSeasonData>;
