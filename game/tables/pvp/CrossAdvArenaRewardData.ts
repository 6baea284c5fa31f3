import type { ById, Id, Int } from '../kinds';

/** What places of the adventure arena get each day, by the first of them. */
export interface CrossAdvArenaRewardData {
  /** The last of them. */
  EndRank: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<CrossAdvArenaRewardData>;
