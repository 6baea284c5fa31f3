import type { Int } from '../kinds';

/** The fast hooks of a day, from the first. */
export interface FastHookData {
  /** The price in diamonds. */
  NeedNum: Int;
}
