import type { Int } from '../kinds';

/** The suits of god equipment among which a player chooses. */
export interface XinghunSuitCnf {
  BarTypes: Int[];
}

export type Table = XinghunSuitCnf;
