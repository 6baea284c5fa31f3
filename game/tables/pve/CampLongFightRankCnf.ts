import type { Id, Int } from '../kinds';

/** What a place in the ranking of the endless battles of the camps brings. */
export interface CampLongFightRankCnf {
  /** The last one that the row is for. */
  Rank: Int;
  RewardNo: Id<'RewardData'>;
}
