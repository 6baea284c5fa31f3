import type { HeroGood } from '../theme/ThemeActivityModelCommon';
import { kindOf } from '../theme/kindOf';
import { type ThemeOffer, ThemeShopRow } from '../theme/ThemeShopRow';

/** The shop with limits sells several at once, those for heroes one by one. */
const LIMITED = 106;

/** A good that an event sells for a while. */
export class LimitTimeShopItem extends ThemeShopRow<HeroGood> {
  private get isLimited(): boolean {
    return kindOf(this.tabInfo.act_type) === LIMITED;
  }

  protected override sells(): ThemeOffer {
    const { rinfo, price_type: priceType, price_no: priceNo = 0, price, limit, buy_cnt: bought } = this.data;
    return { rinfo, priceType, priceNo, price, limit, bought, isSingle: !this.isLimited };
  }

  protected override buy(count: number): void {
    const { _ctrl, tabInfo: { tab_no }, data: { id } } = this;
    if (this.isLimited) _ctrl.requestLimitShopBuy(tab_no, id, count);
    else _ctrl.requestHeroShopBuy(tab_no, id);
  }
}
