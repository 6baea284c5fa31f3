import { BaseController } from '../../framework/event/BaseController';
import { LuxuryGiftModel } from './LuxuryGiftModel';

/** The order of all platforms: asks how far it is, takes what its levels bring, and buys levels. */
export class LuxuryGiftCtrl extends BaseController<LuxuryGiftModel> {
  constructor() {
    super(LuxuryGiftModel.ins());
    this.listen(2757, (order) => this.model.getOrderRewardUI(order));
  }

  getOrderRewardUI(): void {
    this.send(2758, {}, (order) => this.model.getOrderRewardUI(order));
  }

  /** All that can be taken. */
  getAllOrderReward(): void {
    this.send(2759, {}, (order) => this.model.getOrderRewardUI(order));
  }

  /** Buys so many levels. */
  upLvOrder(count: number): void {
    this.send(2760, { grade: count }, (order) => this.model.getOrderRewardUI(order));
  }
}
