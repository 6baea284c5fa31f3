import type { ById, Id, Int } from '../kinds';

/** A day of the peak championship. Its times are seconds after midnight in China, its lengths seconds. */
export interface LeagueChampionArrange {
  /** When its first round begins. */
  PreTime: Int;
  /** So many rounds, each of so many bouts. */
  BattleCnt: Int;
  BattleSubCnt: Int;
  /** In each bout all prepare, then viewers guess, then it is fought. */
  NextPreTime: Int;
  GambleTime: Int;
  BattleTime: Int;
  /** How the bouts are called, in their order. */
  BattleKey: Id<'LeagueChampionMatchName'>[];
  /** When its matches are over, and how long they are settled then. */
  EndTime: Int;
  ResTime: Int;
  /** How far the maps are scrolled to show this day: that of the upper bracket, and of the lower one. */
  ScrollVal: [Int, Int];
}

export type Table = ById<LeagueChampionArrange>;
