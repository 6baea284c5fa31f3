import type { Int } from '../kinds';

/** The blessing of a duel of fate, level by level. */
export interface FateDuelBuffCnf {
  Name: string;
  /** From how many points on, and what it lifts attack and life by, in 1/10000. */
  Levels: { Score: Int; Rate: Int }[];
}
