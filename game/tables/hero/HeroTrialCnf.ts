import type { Int } from '../kinds';

export interface HeroTrialCnf {
  /** The fight types in which heroes on trial may fight. */
  PlayTypes: Int[];
}

export type Table = HeroTrialCnf;
