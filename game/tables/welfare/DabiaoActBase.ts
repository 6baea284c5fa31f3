import type { Id, Int } from '../kinds';

/** The event with three goals. */
export interface DabiaoActBase {
  /** How long it lasts for each player. */
  Days: Int;
  /** The heroes that it is about. */
  HeroNos2: Id<'HeroData'>[];
}

export type Table = DabiaoActBase;
