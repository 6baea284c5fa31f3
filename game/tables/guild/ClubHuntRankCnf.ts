import type { Id, Int } from '../kinds';

/** What the week's places among the members bring, in bands. */
export interface ClubHuntRankCnf {
  /** The last rank of the band. */
  Rank: Int;
  RewardNo: Id<'RewardData'>;
}
