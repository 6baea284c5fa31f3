import type { ItemWayData } from '../../../build/types/tables';

/** Puts the ways of a thing in order. What shops and realms tell later may change what it gives `sort_priority`. */
export class ItemGetWaySort {
  /** What the ways lead to: an item, or a currency by its key. */
  item_no = 0;
  item_tag = '';
  private ways: ItemWayData[] = [];

  /** Ways stand as the table has them. */
  sortList(ways: ItemWayData[]): ItemWayData[] {
    this.ways = ways;
    return ways;
  }

  /** A shop has said what it sells. */
  setOnShopIsSell(_answer: unknown): ItemWayData[] {
    return this.ways;
  }

  /** The daily realm has said how far the player is. */
  setOnEctypeDailyBattleUI(_answer: unknown): ItemWayData[] {
    return this.ways;
  }
}
