import type { ItemWayData } from '../../../build/types/tables';

const FIRST = 1000;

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

  /** The shops that sell it now: the first one leads the ways. */
  setOnShopIsSell([shop]: readonly number[]): ItemWayData[] {
    const way = shop && { Title: '百宝铺', ViewOpen: { ViewName: 'ShopView', ViewParams: [shop] }, sort_priority: FIRST };
    return (this.ways = [...(way ? [way] : []), ...this.ways.filter(({ sort_priority }) => sort_priority !== FIRST)]);
  }

  /** The daily realm has said how far the player is. */
  setOnEctypeDailyBattleUI(_answer: unknown): ItemWayData[] {
    return this.ways;
  }
}
