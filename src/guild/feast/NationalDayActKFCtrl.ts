import { BaseController } from '../../framework/event/BaseController';
import { NationalDayActKFModel } from './NationalDayActKFModel';

/** Asks for the coins of the feast of several servers, and spends them. */
export class NationalDayActKFCtrl extends BaseController<NationalDayActKFModel> {
  constructor() {
    super(NationalDayActKFModel.ins());
    this.listen(4162, (push) => this.model.postInfo(push));
  }

  sendShop(): void {
    this.send(4160, {}, (reply) => this.model.postInfo(reply));
  }

  sendBuy(id: number, count: number): void {
    this.send(4161, { id, count }, (reply) => this.model.postBuy(reply));
  }
}
