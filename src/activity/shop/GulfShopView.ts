import { ePriceToCurrencyType } from '../../role/ePriceToCurrencyType';
import type { CollectGood } from '../theme/links/ThemeShopsData';
import { ThemeActBase } from '../theme/ThemeActBase';
import { shopPage } from './shopPage';

const skin = shopPage('GulfShopItem', '庆典币可以换取\n平日难得一见的珍品');
const isSold = ({ buy_cnt, limit }: CollectGood) => Number(buy_cnt >= limit);

/** The shop of an event, which takes its coins. */
export class GulfShopView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  /** The price type that the first good had. */
  private currency = 0;

  override onAdded(): void {
    super.onAdded();
    this.setActTitleImg();
    if (this.currency) this.showCoin();
    this.refreshOn(this.refresh, this._model.postCollectShopView);
    this.sentViewUiMsg();
  }

  private refresh() {
    const { tab_no, list = [] } = this._model.getCollectShopInfo() ?? {};
    // Shops of events share what is known of them.
    if (tab_no !== this.tab_no) return;
    const rows = list.toSorted((a, b) => isSold(a) - isSold(b) || a.itemIdx - b.itemIdx);
    if (!this.currency && rows[0]) {
      this.currency = rows[0].priceType;
      this.showCoin();
    }
    this.fillList(this.ui.list, rows);
    this.updateTime();
  }

  private showCoin() {
    this.showMoney(ePriceToCurrencyType[this.currency]!);
  }
}
