import type { Int } from '../kinds';

/** The bounty bosses, in the order in which they come. */
export interface ClubBountyBossCnf {
  /** The last day of the server on which it comes; 0 for all that follow. */
  Day: Int;
}
