import type { ById, ByName, Int } from '../kinds';

/** What the next attempt costs. */
export interface EctypeDailyBuyData {
  /** By the name of the money. */
  NeedItem: ByName<Int>;
}

/** By how many were bought today; the last row holds for all that follow. */
export type Table = ById<ById<EctypeDailyBuyData>>;
