import type { Int } from '../kinds';

/** The magic wares. */
export interface MagicData {
  ItemNo: Int;
}
