import type { ById, Int } from '../kinds';

/** From which star rank on a hero has a life rune. */
export interface LifeRuneUnlock {
  Rare: Int;
}

/** By hero number; those who are not there never have one. */
export type Table = ById<LifeRuneUnlock>;
