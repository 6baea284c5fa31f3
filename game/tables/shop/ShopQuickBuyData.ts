import type { Id, Int, Key } from '../kinds';

/** What can be bought at once wherever it is missing. */
export interface ShopQuickBuyData {
  ItemNo?: Id<'ItemData'>;
  /** The money that is sold where no item is. */
  ItemTag?: Key<'ItemVirtualData'>;
  /** So much for each purchase. */
  ItemCnt: Int;
  /** What is paid, as shops count it: see `ePriceToCurrencyType`. */
  PriceType: Int;
  Price: Int;
  /** In tenths of the price; 10 where nothing is said. */
  Discount?: Int;
  /** So often it can be bought in a month, where that has an end. */
  MonthCnt?: Int;
}
