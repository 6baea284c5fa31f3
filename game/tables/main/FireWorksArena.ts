/*
 * Switches for fireworks, looked up by name.
 */
import type { ByName, Int } from '../kinds';

/** Where fireworks rise. */
export interface FireWorksArena {
  /**
   * An integer flag, not a boolean.
   */
  isOn: Int;
}

export type Table = ByName<FireWorksArena>;
