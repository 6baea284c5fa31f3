import { BaseController } from '../../framework/event/BaseController';
import { GiftBagModel } from './GiftBagModel';

/** Asks for packs that are sold, and buys them. */
export class GiftBagCtrl extends BaseController<GiftBagModel> {
  constructor() {
    super(GiftBagModel.ins());
    this.listen(605, (pack) => this.model.refreshBuyGifit(pack));
    this.listen(635, (info) => this.model.refreshGifitInfo(info));
  }

  sendGiftBagInfo(kind: number): void {
    this.send(377, { kind }, (info) => this.model.refreshGifitInfo(info));
  }

  /** For packs that no money is taken for. */
  sendBuyGiftBag(id: number): void {
    this.send(376, { id }, (pack) => this.model.refreshBuyGifit(pack));
  }

  /** Asks whether it can still be had; the player pays then. */
  sendBuyCheckGiftBag(id: number): void {
    this.send(606, { id }, (pack) => this.model.refreshCheckGiftBag(pack));
  }

  /** The same for all packs of the day at once. */
  sendBuyCheckEveryDayGiftBag(): void {
    this.send(634, {}, (reply) => this.model.refreshCheckEveryDayGiftBag(reply));
  }

  /** Pays with coupons; the goods come by themselves. */
  sendBuyByCoupon(itemNo: number, chargeId: number, extraData: string): void {
    this.send(739, { itemNo, chargeId, extraData });
  }

  /** Takes what comes after enough days on which all packs were bought. */
  sendDayGetReward(): void {
    this.send(1122, {}, (reply) => this.model.getDayRewardBack(reply));
  }

  /** Takes what everybody gets each day. */
  sendDayGetFreeReward(): void {
    this.send(2699, {}, (reply) => this.model.getDayFreeRewardBack(reply));
  }
}
