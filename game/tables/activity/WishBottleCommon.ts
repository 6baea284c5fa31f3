import type { Id } from '../kinds';

/** What holds for all draws that take stars. */
export interface WishBottleCommon {
  WishItem: Id<'ItemData'>;
}

export type Table = WishBottleCommon;
