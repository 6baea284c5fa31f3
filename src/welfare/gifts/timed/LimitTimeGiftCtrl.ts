/*
 * Connects the server's messages about stepped gifts with LimitTimeGiftModel, and opens their
 * window when the model asks for it.
 */
import { BaseController } from '../../../framework/event/BaseController';
import { Vopen } from '../../../framework/view/ViewMgr';
import { LimitTimeGiftModel } from './LimitTimeGiftModel';

export class LimitTimeGiftCtrl extends BaseController<LimitTimeGiftModel> {
  constructor() {
    super(LimitTimeGiftModel.ins());
    this.listen(4342, ({ ui_info = [] }) => this.model.getLimitTimeGiftInfo({ ui_info }));
    this.model.onEv('OPEN_LIMIT_TIME_GIFT_TIPS', () => void Vopen('LimitTimeGiftTips'), this);
  }

  /** The player wants to see the gifts: the server says whether they still run. */
  requestOpen(): void {
    // A non-zero answer makes the model dispatch the event that the constructor turns into the
    // window; 0 leads to a message instead.
    this.send(4340, {}, ({ open }) => this.model.limitSendGiftMainRes(open));
  }

  sendLimitGiftTakeReward(giftNo: number, step: number): void {
    this.send(4341, { giftNo, step });
  }
}
