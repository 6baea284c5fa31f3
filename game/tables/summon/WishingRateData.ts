import type { ById, Id, Int } from '../kinds';

/** What the pond can give, with its chance as a part of 1. */
export interface WishingRateData {
  ItemNo: Id<'ItemData'>;
  ItemNum: Int;
  Rate: number;
}

/** By camp. */
export type Table = ById<WishingRateData[]>;
