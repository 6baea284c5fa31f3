import type { ById, Id, Int } from '../kinds';

/** How the goods of a shop are exchanged for others. */
export interface ShopRefreshData {
  /** What that is paid with, as shops count it: see `ePriceToCurrencyType`. 11 is an item. */
  ConsumeRefreshItem: Int;
  PriceItemNo?: Id<'ItemData'>;
  /** What it costs, time after time; then always as much as the last time. */
  RefreshCnt: ById<{ NeedRealYuanBao: Int }>;
  /** So often a day it can be paid; 0 for always, -1 for never. */
  RefreshMaxCnt: Int;
  /** So often it costs nothing before the shop fills its shelves by itself. */
  FreeRefreshLimit?: Int;
  /** 1 asks each time. */
  Confirm?: Int;
}
