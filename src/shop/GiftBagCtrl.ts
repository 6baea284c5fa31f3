import { BaseController } from '../framework/event/BaseController';

/** Asks for packs that are sold. */
export class GiftBagCtrl extends BaseController {
  constructor() {
    super(undefined);
  }

  /** Pays with coupons; the goods come by themselves. */
  sendBuyByCoupon(itemNo: number, chargeId: number, extraData: string): void {
    this.send(739, { itemNo, chargeId, extraData });
  }
}
