/** What is sold, and for what. Things are said by their number, moneys by their type or their key. */
export interface BuyRecord {
  buyNo: number | string;
  /** So many at each purchase. */
  buyNum?: number;
  costNo: number | string;
  costNum?: number;
  /** The price of each purchase, where they differ, and which of them comes next. */
  priceArr?: readonly number[];
  time?: number;
  /** The most that can be bought; 0 for no limit. */
  limit?: number;
  /** 1: at each purchase; else in all. */
  limitType?: number;
  showHave?: boolean;
  /** What the player has of the thing and of the money, where the bag does not know it. */
  haveNum?: number;
  haveMoney?: number;
  /** Its row of `ShopQuickBuyData`: the shop sells it then. */
  quickNo?: number;
}

const MOST = 9999;

/** What some purchases cost in all. */
export function totalOf({ priceArr, time = 0, costNum = 0 }: BuyRecord, count: number): number {
  return priceArr?.length ? priceArr.slice(time, time + count).reduce((sum, price) => sum + price, 0) : costNum * count;
}

/** How many the player can choose: what the money covers, within the limit. */
export function mostOf(record: BuyRecord, money: number): number {
  const { priceArr, time = 0, costNum = 0, limit = 0 } = record;
  let most = money > 0 ? (costNum ? Math.floor(money / costNum) : MOST) : 0;
  if (priceArr?.length) for (most = 0; time + most < priceArr.length && totalOf(record, most + 1) <= money; ) most++;
  return limit > 0 ? Math.min(most, limit) : most;
}
