import { PropItemInfo } from '../../records/PropItemInfo';
import type { Offer } from '../../ui/buy/GoodsRow';
import { GoodsTile } from '../../ui/buy/GoodsTile';
import { price } from '../../ui/cost/price';
import { Toast } from '../../ui/toast/Toast';

const FREE = 10001;
const CHEAP = 10003;
const SOLD = 10007;

/** Made-up goods by their numbers: one is free, one is cheaper today, one is gone. */
export class SampleGoods extends GoodsTile<number> {
  protected override offer(): Offer {
    const no = this.data, left = no === SOLD ? 0 : 3;
    return {
      item: PropItemInfo.createCfgItem(no, 5)!, price: price('realyuanbao', no === FREE ? 0 : 120), left,
      discount: no === CHEAP ? 7 : 10, note: `限购 ${left}/3`,
    };
  }

  protected override buy(): void {
    Toast.popTip('买到了');
  }
}
