import type { Int } from '../kinds';

/** The levels of magic wares. */
export interface MagicUpGrade {
  /** Of what a ware adds at first. */
  Percent: Int;
  /** The price of the next level; none at the last. */
  ItemCnt?: Int;
  Cash?: Int;
}
