import type { Int } from '../kinds';

/** From which level of the player and of the hero on a place for potential is open; the places are 601 to 604. */
export interface PotentialOpen {
  Role: Int;
  Hero: Int;
}
