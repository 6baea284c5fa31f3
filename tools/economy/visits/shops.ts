import type { Life } from '../Life';

const GOLD_PRICE = 1;
/** He buys what costs a small part of his gold. */
const SPARE = 5;

/** What is there for nothing, and what gold buys that makes heroes stronger. */
export default function shops(life: Life): void {
  for (const shop of [1009, 1001, 1016, 1017]) {
    for (const { idx, item_no, item_tag, price, price_type, leftbuy_cnt = 0 } of life.ask('shop', 133, { shop_no: shop })?.ilist ?? []) {
      const mayBuy = price_type === GOLD_PRICE || !price;
      for (let i = 0; mayBuy && i < leftbuy_cnt && life.number('Cash') > SPARE * price; i++) {
        life.ask('shop', 135, { shop_no: shop, idx, cnt: 1, item_no, item_tag });
      }
    }
  }
}
