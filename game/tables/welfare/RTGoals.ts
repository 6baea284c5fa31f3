import type { Int } from '../kinds';

/** What raises the bounty grade. */
export interface RTGoals {
  /** So many bounties, of that quality or better. */
  Y: Int;
  Rare?: Int;
  Txt: string;
}
