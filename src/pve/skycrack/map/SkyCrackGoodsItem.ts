/*
 * Turns an entry of the sky crack shop into what the shared GoodsRow needs: the offer to show and
 * the way to buy it.
 */
import type { sky_crack } from '../../../../build/types/messages';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { GoodsRow } from '../../../ui/buy/GoodsRow';
import { price } from '../../../ui/cost/price';
import { SkyCrackCtrl } from '../SkyCrackCtrl';

/** Something in the shop of the sky crack. */
export class SkyCrackGoodsItem extends GoodsRow<sky_crack.Goods> {
  /**
   * The price is counted in skycash for each purchase, and left serves both as the limit and in
   * the note.
   */
  protected override offer() {
    const { item_no, cnt, price: each, left } = this.data;
    const note = StringUtils.format(Lang.CRACK_SHOP_LEFT, left);
    return { item: PropItemInfo.createCfgItem(item_no, cnt), price: price('skycash', each), left, note };
  }

  /**
   * Buying names the entry by its item_idx, not by the number of the prop.
   */
  protected override buy(count: number): void {
    SkyCrackCtrl.ins().sendShopBuy(this.data.item_idx, count);
  }
}
