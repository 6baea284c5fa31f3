import type { Int } from '../kinds';

/** The odds of guesses on contests, in 1/10000. */
export interface ChampionGuessData {
  GuessRateMin: Int;
  GuessRateMax: Int;
}

export type Table = ChampionGuessData;
