import type { ById, Id, Int } from '../kinds';

/** What can be bought all at once, by library and number. */
export interface ShopItemLibData {
  IsShow?: Int;
  /** The levels of the player at which he sees it: the first and the last. */
  Grade?: [Int, Int];
  ItemNo: Id<'ItemData'>;
  ItemCnt: Int;
  /** As shops count it: see `ePriceToCurrencyType`. */
  PriceType: Int;
  Price: Int;
  /** In tenths of the price; 10 where nothing is said. */
  Discount?: Int;
}

export type Table = ById<ById<ShopItemLibData>>;
