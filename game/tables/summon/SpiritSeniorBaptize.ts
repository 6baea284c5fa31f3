import type { Int } from '../kinds';

/** Items that make a wash better. */
export interface SpiritSeniorBaptize {
  /** How many it takes, by the number of locked rows. */
  ItemNum: { Lock: Int; Count: Int }[];
  Desc2: string;
}
