import { BaseController } from '../../../framework/event/BaseController';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { WinPushMgr } from '../../../framework/view/WinPushMgr';
import { isGuided } from '../../../gate/PopUpQueue';
import { mayEnterShop } from '../../../ui/money/isShopShown';
import { ActLimitGiftsHelp, type GiftRow } from './ActLimitGiftsHelp';
import { ActLimitGiftsModel } from './ActLimitGiftsModel';

/** The window that announces a pack, by its kind. */
const POP_UPS = ['ActLGPopUpView2', 'ActLGPopUpSpiritView', 'ActLGPopUpGameGirdView'] as const;
const MAIN_SCREEN = 'AirShipView';

const announced = (id: number) => `LIMIT_GIFT_ANNOUNCED${id}`;

export class ActLimitGiftsCtrl extends BaseController<ActLimitGiftsModel> {
  /** The player is in, so that packs may announce themselves. */
  private isIn = false;

  constructor() {
    super(ActLimitGiftsModel.ins());
    this.listen(4344, ({ packs = [] }) => this.model.postUpdateInfo(packs));
    this.model.observe(this.model.postUpdateInfo, () => this.announce());
  }

  requestGetInfo(): void {
    this.send(4343, {}, ({ packs = [] }) => this.model.postUpdateInfo(packs));
  }

  loginGiftShow(): void {
    this.isIn = true;
    this.announce();
  }

  /** Each pack announces itself once, on the main screen; of several that are new only the last one does. */
  private announce() {
    if (!this.isIn || isGuided() || !mayEnterShop()) return;
    const isNew = ({ Id }: GiftRow) => this.model.canBuy(Id) && !CommonUtils.getCheckBState(announced(Id));
    const fresh = this.model.getOpenGifts().filter(isNew), last = fresh.at(-1);
    for (const { Id } of fresh) CommonUtils.saveCheckBState(announced(Id), true);
    if (!last) return;
    const view = POP_UPS[ActLimitGiftsHelp.getKind(last.Id)];
    WinPushMgr.addWin({ view, param: [last.Id], doViews: [MAIN_SCREEN], isNews: true });
  }
}
