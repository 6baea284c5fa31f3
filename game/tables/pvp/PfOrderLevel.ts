import type { Int } from '../kinds';

/** What leads from a level of the order of all platforms to the next one; the first is 0. */
export interface PfOrderLevel {
  /** The points that fill it, and the diamonds that do. */
  MaxExp: Int;
  NeedYuanBao: Int;
}
