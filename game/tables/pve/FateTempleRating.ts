import type { Int } from '../kinds';

/** How fast a battle of the fate temple must be won; the best rating comes first. */
export interface FateTempleRating {
  /** The longest battle in seconds that still earns it. */
  Seconds: Int;
  Rating: 'SSS' | 'SS' | 'S' | 'A' | 'B';
}
