import { BaseController } from '../../framework/event/BaseController';
import { RewardModel } from '../../ui/reward/RewardModel';
import { RewardOrderModel } from './RewardOrderModel';

/** The orders whose points come from chests: asks how far they are, takes what their levels bring, and buys levels. */
export class RewardOrderCtrl extends BaseController<RewardOrderModel> {
  constructor() {
    super(RewardOrderModel.ins());
    this.listen(641, ({ order }) => this.model.updateOrder(order));
  }

  sendUIMsg(type: number): void {
    this.send(396, { type }, ({ order }) => this.model.setOrder(order));
  }

  sendGetRewMsg(id: number, type: number): void {
    this.send(394, { type, id }, ({ order, rinfo }) => {
      this.model.updateOrder(order);
      RewardModel.ins().showRewardInfo(rinfo);
    });
  }

  /** All that can be taken. */
  sendOneGetMsg(type: number): void {
    this.send(2034, { type }, ({ order, rinfo }) => {
      this.model.updateOrder(order);
      RewardModel.ins().showRewardInfo(rinfo);
    });
  }

  /** Buys so many levels. */
  sendUpMsg(count: number, type: number): void {
    this.send(1737, { type, count }, ({ order }) => this.model.setOrder(order));
  }
}
