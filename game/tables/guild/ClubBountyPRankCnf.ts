import type { Id, Int } from '../kinds';

/** What the ranks of those who hunt a bounty boss bring, in bands. */
export interface ClubBountyPRankCnf {
  /** The last rank of the band. */
  Rank: Int;
  RewardNo: Id<'RewardData'>;
}
