import type { Int } from '../kinds';

/** A level of the platform game. */
export interface capacityLookPassCnf {
  name: string;
  name2: string;
  /** In seconds. */
  time: Int;
  help: string;
  /** Its rows from above: # ground, = a plank, ^ thorns, k a key, m somebody who walks about, P the player, D the door. */
  Map: string[];
}
