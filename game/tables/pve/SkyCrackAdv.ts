import type { ById, Int } from '../kinds';

/** By kind and step: what makes a boss harder, and a win against him worth more stars. */
export interface SkyCrackAdv {
  Name: string;
  /** Styled. */
  Desc: string;
  Star: Int;
  /** What the boss has more of, in 1/10000. */
  Rates: { MaxHp?: Int; Ack?: Int; Def?: Int };
}

export type Table = ById<ById<SkyCrackAdv>>;
