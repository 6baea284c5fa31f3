import type { Int } from '../kinds';

/** A level of the platform game where the player is in a hurry. */
export interface toiletLurePassCnf {
  name: string;
  /** In seconds. */
  time: Int;
  help: string;
  /** Its rows from above, with the same signs. */
  Map: string[];
}
