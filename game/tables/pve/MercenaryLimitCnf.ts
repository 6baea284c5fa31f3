import type { Int } from '../kinds';

/** By fight type: how often hired heroes may fight there. Where a type has no row, they always may. */
export interface MercenaryLimitCnf {
  /** Each of them. */
  HeroLimit?: Int;
  /** All of them together. */
  ModLimit?: Int;
}
