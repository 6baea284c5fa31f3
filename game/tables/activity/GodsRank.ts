import type { Id, Int } from '../kinds';

/** What the places by damage bring, in bands. */
export interface GodsRank {
  First: Int;
  Last: Int;
  RewardNo: Id<'RewardData'>;
}
