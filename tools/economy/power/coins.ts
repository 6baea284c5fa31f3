import { tables } from '../../../sandbox/data';
import type { Life } from '../Life';

/** What shops take that have goods for gold, diamonds or money. */
const OTHERS = [1, 2];

/** Spends what only one kind of shop takes, the dearest thing first that he can pay. */
export default function coins(life: Life): void {
  for (const shop_no of Object.keys(tables.ShopData).map(Number)) {
    const goods = life.ask('coins', 133, { shop_no })?.ilist ?? [];
    for (const { idx, item_no, item_tag, price, price_type, leftbuy_cnt = 0 } of goods.sort((a: any, b: any) => b.price - a.price)) {
      if (OTHERS.includes(price_type) || !price) continue;
      for (let i = 0; i < leftbuy_cnt; i++) if (!life.ask('coins', 135, { shop_no, idx, cnt: 1, item_no, item_tag })) break;
    }
  }
}
