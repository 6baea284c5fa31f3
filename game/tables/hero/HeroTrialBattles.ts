import type { Int } from '../kinds';

/** By fight type: so many battles a hero on trial can win there. */
export interface HeroTrialBattles {
  MaxUse: Int;
}
