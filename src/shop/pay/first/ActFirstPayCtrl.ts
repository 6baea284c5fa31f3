import { BaseController } from '../../../framework/event/BaseController';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { WinPushMgr } from '../../../framework/view/WinPushMgr';
import { mayEnterShop } from '../../../ui/money/isShopShown';
import { Func } from '../../../gate/Func';
import { ActFirstPayModel } from './ActFirstPayModel';

/** Asks for what the first payments bring, and takes it. */
export class ActFirstPayCtrl extends BaseController<ActFirstPayModel> {
  private wasLooked = false;

  constructor() {
    super(ActFirstPayModel.ins());
    this.listen(4312, (info) => this.model.postUpdateInfo(info));
  }

  /** `isSeen`: the player looks at the window, and need not be told of it any more. */
  requestFirstPayUI(isSeen = false): void {
    this.send(4310, isSeen ? { is_seen: 1 } : {}, (info) => {
      this.model.postUpdateInfo(info);
      if (!isSeen) this.loginCheck();
    });
  }

  requestGetReward(id: number, pay_id: number): void {
    this.send(4311, { id, pay_id }, (info) => this.model.postUpdateInfo(info));
  }

  /** The window comes by itself once after a login, if there is something new to tell. */
  loginCheck(): void {
    const { model } = this;
    if (this.wasLooked || !model.isLoginViewOpend || !model.isOpen) return;
    this.wasLooked = true;
    if (model.isNew && mayEnterShop() && ActivateUtils.checkIsOpen(Func.FIRST_PAY)) {
      WinPushMgr.addWin({ view: 'ActFirstPayMainView', doViews: ['AirShipView'], isNews: true });
    }
  }
}
