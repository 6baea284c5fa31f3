import type { ById, Id, Int } from '../kinds';

/** What a player gets for a place among the guardians. */
export interface JetGuardTarget {
  /** That place, or a better one. */
  Rank: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<JetGuardTarget>;
