import type { ById, Int } from '../kinds';

/** What the league lends its heroes against a boss, by difficulty. */
export interface ArmyGroupSpeedUp {
  /** They fight at that star rank at least. */
  GetRare: Int;
}

export type Table = ById<ArmyGroupSpeedUp>;
