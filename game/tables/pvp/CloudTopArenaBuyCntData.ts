import type { Int } from '../kinds';

/** By the day of a season. */
export interface CloudTopArenaBuyCntData {
  /** So many challenges are sold on it. */
  BuyCnt: Int;
}
