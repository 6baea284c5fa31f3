import { eLimitNo } from './ShopHelp';
import type { Goods } from './ShopModel';

/** A good as the shelves show it. */
export interface ShopGoods extends Goods {
  /** The next one that the player can reach: what he must do for it stands out. */
  isRed?: boolean;
  /** It has a red point as long as it is there. */
  checkRed?: boolean;
}

/** Three goods side by side. */
export interface GoodsGroup {
  readonly shop_no: number;
  readonly list: readonly ShopGoods[];
}

const OFFERS = 1009;
const SIDE_BY_SIDE = 3;

/** In the order of the shop. Where goods wait for the player to come so far, those that are sold out stand last. */
export function orderedGoods(shop: number, goods: readonly Goods[]): ShopGoods[] {
  const isSold = ({ leftbuy_cnt }: Goods) => Number(leftbuy_cnt === 0), isLimited = eLimitNo.includes(shop);
  const rows = [...goods].sort((a, b) => (isLimited ? isSold(a) - isSold(b) || a.idx - b.idx : (a.sort_no ?? 0) - (b.sort_no ?? 0)));
  const next = isLimited ? rows.find(({ buy_condtips }) => buy_condtips) : undefined;
  return rows.map((one, i) => ({ ...one, isRed: one === next, checkRed: shop === OFFERS && !i }));
}

/** Cuts goods into groups; empty ones follow until there are so many. */
export function groupsOfThree(shop_no: number, goods: readonly ShopGoods[], least: number): GoodsGroup[] {
  const count = Math.max(least, Math.ceil(goods.length / SIDE_BY_SIDE));
  return Array.from({ length: count }, (_, i) => ({ shop_no, list: goods.slice(SIDE_BY_SIDE * i, SIDE_BY_SIDE * (i + 1)) }));
}

/** The same groups after a purchase. */
export const withBought = (groups: readonly GoodsGroup[], bought: Goods): GoodsGroup[] =>
  groups.map(({ shop_no, list }) => ({ shop_no, list: list.map((one) => (one.idx === bought.idx ? { ...one, ...bought } : one)) }));
