import type { Id, Int } from '../kinds';

/** What a place in the ranking of the endless trial brings. */
export interface EndlessFightRankCnf {
  /** The last one that the row is for. */
  Rank: Int;
  RewardNo: Id<'RewardData'>;
}
