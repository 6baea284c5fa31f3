import { PropItemInfo } from '../../records/PropItemInfo';
import { type Goods, GoodsTile } from '../../ui/buy/GoodsTile';
import { price } from '../../ui/cost/price';
import { Toast } from '../../ui/toast/Toast';

const FREE = 10001;
const CHEAP = 10003;
const SOLD = 10007;

/** Made-up goods by their numbers: one is free, one is cheaper today, one is gone. */
export class SampleGoods extends GoodsTile<number> {
  protected goods(): Goods {
    const no = this.data, isSold = no === SOLD;
    return {
      thing: PropItemInfo.createCfgItem(no, 5)!, price: price('realyuanbao', no === FREE ? 0 : 120), isSold,
      flag: no === CHEAP ? '-30%' : '', note: `限购 ${isSold ? 0 : 3}/3`,
    };
  }

  protected buy(): void {
    Toast.popTip('买到了');
  }
}
