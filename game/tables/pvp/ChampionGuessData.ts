import type { Int } from '../kinds';

/** The odds of guesses on contests, in 1/10000. */
export interface ChampionGuessData {
  GuessRateMin: Int;
  GuessRateMax: Int;
  /** The most that a player can stake on one match. */
  MostStake: Int;
}

export type Table = ChampionGuessData;
