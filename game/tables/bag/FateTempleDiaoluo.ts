import type { Int } from '../kinds';

/** The temples where a bone is to be found, by item. */
export interface FateTempleDiaoluo {
  TempNo: Int[];
}
