import type { Art, ById, Int } from '../kinds';

/** What a blessing can be: from the least to the most in each colour, from 1 green to 5 red. */
export interface SpiritBaptizePool {
  Attr: Art<'icon_lingchong_attr_{}_png', string>;
  Min: Int;
  Max: Int;
  Color: Int;
}

/** By pool. */
export type Table = ById<SpiritBaptizePool[]>;
