import type { ById, Int } from '../kinds';

/** What the league lends its heroes against a boss, by difficulty. */
export interface ArmyGroupSpeedUp {
  /** They fight at that star rank and that level at least. */
  GetRare: Int;
  GetGrade: Int;
}

export type Table = ById<ArmyGroupSpeedUp>;
