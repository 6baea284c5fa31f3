import type { Int } from '../kinds';

/** The rage with which magic wares start; more for the stronger side: [from percent, to percent, rage]. */
export interface MagicBoxDefault {
  StartRage: Int;
  AddRage1: [Int, Int, Int];
  AddRage2: [Int, Int, Int];
  AddRage3: [Int, Int, Int];
  /** Rage that a side gains in a second, and for each kill of its ware. */
  RageTime: Int;
  KillRage: Int;
}

export type Table = MagicBoxDefault;
