import type { Int } from '../kinds';

/** Who brings the gifts of a new player. */
export interface NDaySigninCnf {
  /** At the number of the day: there is no day 0. */
  HeroNos: Int[];
}

export type Table = NDaySigninCnf;
