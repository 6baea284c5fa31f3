import { BaseController } from '../framework/event/BaseController';
import { ShopModel } from './ShopModel';

/** Buys in the shops. */
export class ShopCtrl extends BaseController<ShopModel> {
  constructor() {
    super(ShopModel.ins());
  }

  /** Buys something so many times, by its row of `ShopQuickBuyData`. The goods come by themselves. */
  sendQuickBugMsg(quickbuy_no: number, cnt: number): void {
    this.send(481, { quickbuy_no, cnt }, (reply) => this.model.dispatch('SHOP_QUICK_BUY_BACK', reply));
  }
}
