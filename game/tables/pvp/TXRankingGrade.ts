import type { ById, Id, Int } from '../kinds';

/** A grade of the matches for ranks. */
export interface TXRankingGrade {
  Name: string;
  /** From so many points on. */
  Point: Int;
  /** What reaching it for the first time brings; nothing for the first one. */
  RewardNo?: Id<'RewardData'>;
}

/** By grade, from the lowest on. */
export type Table = ById<TXRankingGrade>;
export type KeyArt = 'choose_grade_{}_png';
