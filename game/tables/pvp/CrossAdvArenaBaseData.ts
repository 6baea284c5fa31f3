import type { Int } from '../kinds';

/** The adventure arena of all servers. */
export interface CrossAdvArenaBaseData {
  /** From the first to the last of these ranks battles cannot be skipped. */
  HideSkipStart: Int;
  HideSkipEnd: Int;
  /** When places are rewarded: each day, and at the end of a season. May be styled. */
  RewardTime: string;
  RewardTime2: string;
  /** When it opens each week: 1 is Monday. */
  StartTimeClient: { WeekDay: Int; Hour: Int; Min: Int };
  /** Who stands lower in the arena of his server cannot challenge. */
  ArenaRank: Int;
  /** The first day of the server on which it is there, and what is said before. */
  OpenActServerDay: Int;
  OpenDayLabel1: string;
  /** Challenges of a day, how many more can be bought, and for how many diamonds. */
  FreeCount: Int;
  BuyCount: Int;
  BuyPrice: Int;
}

export type Table = CrossAdvArenaBaseData;
