import type { ById, Int } from '../kinds';

/** What a blessing can be: from the least to the most in each colour, from 1 green to 5 red. */
export interface SpiritBaptizePool {
  Attr: string;
  Min: Int;
  Max: Int;
  Color: Int;
}

/** By pool. */
export type Table = ById<SpiritBaptizePool[]>;
