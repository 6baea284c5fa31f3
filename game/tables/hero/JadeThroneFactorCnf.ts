import type { Int } from '../kinds';

/** So many levels a hero of that star rank adds to what the hall can reach. */
export interface JadeThroneFactorCnf {
  Factor: Int;
}
