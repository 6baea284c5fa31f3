import type { Id } from '../kinds';

/** What unlocks a holy weapon, by the number of that. */
export interface PyxUnlockData {
  ItemNo: Id<'ItemData'>;
}
