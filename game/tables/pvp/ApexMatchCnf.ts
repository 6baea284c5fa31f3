import type { Id, Int } from '../kinds';

/** The contest on the peak of the sky. Its times are seconds. */
export interface ApexMatchCnf {
  /** After midnight in China players can guess, for a period; then the matches are fought. */
  GambleTime: Int;
  GamblePeriod: Int;
  MatchPeriod: Int;
  /** So many of the best take part. */
  PlayerCount: Int;
  /** What the places bring. */
  RankReward: { From: Int; To?: Int; RewardNo: Id<'RewardData'> }[];
  /** What so many right guesses of a contest bring. */
  GuessReward: { Count: Int; RewardNo: Id<'RewardData'> }[];
}

export type Table = ApexMatchCnf;
