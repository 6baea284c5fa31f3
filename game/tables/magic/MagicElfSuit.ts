import type { ById, ByName, Int } from '../kinds';

/** What three strange fires of a suit bring together, by the stars that all of them have. */
export interface MagicElfSuit {
  /** Points for skills that these stars add to those before. */
  Light: Int;
  /** Rates in 1/10000 of what magic wares give to heroes: "HeroAckRate". */
  Attrs: ByName<Int>;
}

/** By suit and stars. */
export type Table = ById<ById<MagicElfSuit>>;
