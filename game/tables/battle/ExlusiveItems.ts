import type { Int } from '../kinds';

/** The exclusive item of a hero. */
export interface ExlusiveItems {
  ItemNo: Int;
}
