import type { Id } from '../kinds';

/** The item that the skin shop takes for money. */
export interface SkinShopCnf {
  VItemNo: Id<'ItemData'>;
}

export type Table = SkinShopCnf;
