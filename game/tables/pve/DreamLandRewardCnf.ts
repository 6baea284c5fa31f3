import type { Id, Int } from '../kinds';

/** What the dreamland brings for so many battles, and for a place among the best. */
export interface DreamLandRewardCnf {
  /** So many battles, or among so many percent of all. */
  Count?: Int;
  Percent?: Int;
  RewardNo: Id<'RewardData'>;
}
