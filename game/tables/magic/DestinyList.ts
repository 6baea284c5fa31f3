import type { Int } from '../kinds';

/** All kinds of destiny, by their items. */
export interface DestinyList {
  /** What one is worth that the player does not have. */
  score: Int;
}
