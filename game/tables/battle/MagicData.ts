import type { Int } from '../kinds';

/** The magic wares, by numbers of their own. */
export interface MagicData {
  /** As it lies in the bag. */
  ItemNo: Int;
  Name?: string;
}
