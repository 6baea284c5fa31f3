import { BaseController } from '../../../framework/event/BaseController';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { WinPushMgr } from '../../../framework/view/WinPushMgr';
import { mayEnterShop } from '../../../ui/money/isShopShown';
import { Func } from '../../../gate/Func';
import { GiftBag328Model } from './GiftBag328Model';

/** Asks for the event in which whoever pays enough gets a hero, and takes the reward. */
export class GiftBag328Ctrl extends BaseController<GiftBag328Model> {
  private wasLooked = false;

  constructor() {
    super(GiftBag328Model.ins());
    this.listen(4317, (info) => this.model.postUpdateInfo(info));
  }

  /** `isSeen`: the player looks at the window, and need not be told of it any more. */
  sendGetActInfo(isSeen = false): void {
    this.send(4315, isSeen ? { is_seen: 1 } : {}, (info) => {
      this.model.postUpdateInfo(info);
      if (!isSeen) this.loginCheck();
    });
  }

  sendGetReward(): void {
    this.send(4316, {}, (info) => this.model.postTakeReward(info));
  }

  /** The window comes by itself once in each event. */
  loginCheck(): void {
    const { model } = this;
    if (this.wasLooked || !model.isLoginViewOpend || !model.isOpen) return;
    this.wasLooked = true;
    if (model.uiInfo.is_new && mayEnterShop() && ActivateUtils.checkIsOpen(Func.GIFT_BAG)) {
      WinPushMgr.addWin({ view: 'GiftBag328MainView', doViews: ['AirShipView'], isNews: true });
    }
  }
}
