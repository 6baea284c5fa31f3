import type { skinshop } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** What the skin shop sells, and what of it the player has. */
export class FashionShopModel extends BaseModel {
  shopInfo: skinshop.S2c_shop | null = null;
  /** The tab of the sale that is chosen. */
  sellTabIndex = 0;

  @post
  postShopUIBack({ items = [] }: Partial<skinshop.S2c_shop>) {
    this.shopInfo = { items };
    return this.shopInfo;
  }

  /** A purchase went through. */
  @post
  postShopBuyBack(_reply?: skinshop.S2c_buy) {}

  @post
  postSellTabIndex(index: number) {
    this.sellTabIndex = index;
  }

  resetSellTabIndex(): void {
    this.sellTabIndex = 0;
  }
}
