import type { Id, Int } from '../kinds';

/** What some places get at the end of a season. */
interface Places {
  From: Int;
  /** None for a single place. */
  To?: Int;
  RewardNo: Id<'RewardData'>;
}

/** The matches for ranks among all servers. */
export interface TXRankingCnf {
  /** So many matches of a season come before they can be skipped. */
  SkipFightCount: Int;
  /** Matches of a day that cost nothing. */
  FreeCount: Int;
  /** What each further one costs, in diamonds; there are no more than these. */
  BuyPrice: Int[];
  /** Chests for the matches of a season. */
  Boxes: { Times: Int; RewardNo: Id<'RewardData'> }[];
  Season_reward: Places[];
  /** So many right guesses of a day bring something. */
  GuessCount: Int;
  GuessReward: Id<'RewardData'>;
}

export type Table = TXRankingCnf;
