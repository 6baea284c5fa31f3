import type { ById, Int } from '../kinds';

/** A moment of a season: its day, and the seconds after midnight in China. */
interface Moment {
  day: Int;
  sec: Int;
}

interface Span extends Moment {
  duration: Int;
}

/** A match in the brackets of the peak championship. */
export interface LeagueChampionPromotedName {
  Time: Span;
  /** From when on it is known who comes to each side, and how he is called until then. */
  ShowCfg: { left: Moment; right: Moment };
  Name1: string;
  Name2: string;
}

/** By day, round, bracket (1 upper, 2 lower) and 1000 + the number of the match. */
export type Table = ById<ById<ById<ById<LeagueChampionPromotedName>>>>;
