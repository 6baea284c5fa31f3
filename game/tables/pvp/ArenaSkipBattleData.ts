import type { ById, Int } from '../kinds';

/** How many challenges of a week come before battles can be skipped. */
export interface ArenaSkipBattleData {
  StartSeason: Int;
  /** None for all later ones. */
  EndSeason?: Int;
  SkipBattleCnt: Int;
}

/** The first row that fits counts. */
export type Table = ById<ArenaSkipBattleData>;
