import type { ById, Id, Int } from '../kinds';

/** What the coins of the adventure buy. */
export interface ClubriskShopData {
  RewardNo: Id<'RewardData'>;
  Price: Int;
  /** How often in a season. */
  Limit: Int;
}

export type Table = ById<ClubriskShopData>;
