/*
 * Translates a good of this shop into the common shape that `ThemeShopRow` works with, and sends
 * the purchase with the shop's own request.
 */
import type { themeactivity } from '../../../build/types/messages';
import { type ThemeOffer, ThemeShopRow } from '../theme/ThemeShopRow';
import { ExchangeShopCtrl } from './ExchangeShopCtrl';

/** Something that is to be had for another thing. */
export class ExchangeShopItem extends ThemeShopRow<themeactivity.ThemeGood> {
  protected override sells(): ThemeOffer {
    // A missing `price_no` becomes 0, so the offer has a number in any case.
    const { rinfo, price_type: priceType, price_no: priceNo = 0, price, limit, buy_cnt: bought } = this.data;
    return { rinfo, priceType, priceNo, price, limit, bought };
  }

  protected override buy(count: number): void {
    ExchangeShopCtrl.ins().sendExchangeShopBuy(this._model.getThemetId(), this.tabInfo.tab_no, this.data.id, count);
  }
}
