import type { ById, Id, Int } from '../kinds';

/** The levels of who guesses: what it takes to leave each one, and what that brings. */
export interface ChampionGuessUpgrade {
  NeedExp: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<ChampionGuessUpgrade>;
