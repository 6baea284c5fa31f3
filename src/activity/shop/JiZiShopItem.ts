/*
 * Sells the goods of an event tab for its coins. `sells` hands the base row the terms, `choose`
 * looks for a shortage before the base goes on, and the amount at last comes to `buy`, which sends
 * it with the event, the tab and the good.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import type { Cost } from '../../ui/cost/Cost';
import { firstShort } from '../../ui/cost/firstShort';
import { Toast } from '../../ui/toast/Toast';
import type { CollectGood } from '../theme/links/ThemeShopsData';
import { type ThemeOffer, ThemeShopRow } from '../theme/ThemeShopRow';

/** A good that is paid with the coins of an event. */
export class JiZiShopItem extends ThemeShopRow<CollectGood> {
  protected override sells(): ThemeOffer {
    const { rinfo, priceType, price, limit, buy_cnt: bought } = this.data;
    return { rinfo, priceType, price, limit, bought };
  }

  protected override choose(): void {
    // The price of one piece is what counts here, since the amount is not chosen yet.
    const short = firstShort([this.offer().price], false);
    if (short) this.tellShort(short);
    else super.choose();
  }

  /** The player has too few coins. */
  protected tellShort({ name }: Cost): void {
    Toast.popTip(StringUtils.format(Lang.UN_ENOUGH_TIP, name));
  }

  protected override buy(count: number): void {
    this._ctrl.sendGuildAdvShopBuy(this._model.getThemetId(), this.tabInfo.tab_no, this.data.itemIdx, count);
  }
}
