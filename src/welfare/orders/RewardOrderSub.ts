/*
 * Shows one order as a page and keeps it in step with the server. `ask` sends the request, the
 * answer is kept in RewardOrderModel, and the events of that model lead back to `showOrder`, which
 * draws from the kept order. A full answer passes `standsAnew` as true, an update within the same
 * round passes false. A payment for this order's goods closes the buying window and asks again.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointCtrl } from '../../role/RedPointCtrl';
import { RoleModel } from '../../role/RoleModel';
import { OrderPane, orderSkin } from '../../ui/order/OrderPane';
import { Toast } from '../../ui/toast/Toast';
import { FIRST_GOODS } from './RewardBuyHightPanel';
import { orderIcon } from './orderIcon';
import { RewardOrderCtrl } from './RewardOrderCtrl';
import { RewardOrderHelper } from './RewardOrderHelper';
import { RewardOrderModel } from './RewardOrderModel';

const CONTRACT = 1;
const STATISTICS = 14;
const SALE_RED = 11611;

/** The page of an order whose points come from chests: of the contract, or of the exclusive weapons. */
export class RewardOrderSub extends OrderPane {
  static override skin: object = orderSkin('RewardOrderItemRenderer');

  constructor(private readonly type: number) {
    super();
  }

  override onAdded(): void {
    super.onAdded();
    const { type, ui: { banner, imgOrder, btnBuy, btnBuyLv, btnGo } } = this, model = RewardOrderModel.ins();
    const { OrderName, BuyTimeLimit } = Conf.RewardOrderUnlockData[type]!;
    model.type = type;
    this.sellsLevelsAt = BuyTimeLimit;
    banner.source = `ui2/welfare/reward_order_${type}.jpg`;
    banner.title = `${OrderName}${Lang.ZHANLINGSTRING}`;
    imgOrder.source = orderIcon(type);
    btnBuy.label = Lang.REWARDORDERLABEL3;
    this.addTouchEvent(btnBuy, () => Vopen('RewardBuyHightPanel'));
    this.addTouchEvent(btnBuyLv, () => this.buyLevels());
    this.addTouchEvent(btnGo, () => this.go());
    this.observeServerRedPoint(btnBuyLv, this.saleRed);
    model.onEv('MAINUIBACK', () => this.showOrder(true), this);
    model.onEv('GOTBACK', () => this.showOrder(), this);
    RoleModel.ins().onEv('CHONGZHI', this.paid, this);
    const clock = GameSceneModel.ins();
    // CHANGE_REF is sent instead of GOTBACK when an update carries another round than the one
    // kept, so a new round is asked for in full and not drawn from the update.
    this.refreshOn(this.ask, ...model.on('CHANGE_REF'), ...clock.on('EVENT_ZERO_HOUR'), ...clock.newDay);
    if (type === CONTRACT) PHPReportAPI.ins().track(STATISTICS);
  }

  /**
   * Type 1 gives 11611 and type 2 gives 11612, so a type and its red point must keep the same
   * distance.
   */
  private get saleRed() {
    return SALE_RED + this.type - 1;
  }

  private ask() {
    RewardOrderCtrl.ins().sendUIMsg(this.type);
  }

  private showOrder(standsAnew = false) {
    const { type } = this, order = RewardOrderModel.ins().orders[type];
    // The events do not say which order changed, so the page looks up its own. Until its first
    // answer has come there is nothing to draw.
    if (!order) return;
    const { ResetTime, BuyTimeLimit } = Conf.RewardOrderUnlockData[type]!, end = order.start_time + ResetTime;
    // Levels are sold once the time left is no more than the limit: with 100 left and a limit of
    // 200 the next row may offer them, with 300 left it may not.
    const rows = RewardOrderHelper.getRows(order, end - utilHooks.serverTime() <= BuyTimeLimit);
    this.showPreview(RewardOrderHelper.getCfg(order.rounds_cnt, type)?.ShowReward ?? 0, Conf.OrderCfg[type]?.ShowWord ?? '');
    this.showScore(type === CONTRACT ? Lang.REWARDORDERSCORE1 : Lang.REWARDORDERSCORE2, order.order_value);
    this.showTime(end, () => this.ask());
    this.showHigh(order.high);
    this.showRows(rows, standsAnew);
  }

  private go() {
    if (this.type === CONTRACT) Vmgr.jump2ViewById(Func.TASKS);
    else call('MazeCtrl.mazeMainUI', true);
  }

  private buyLevels() {
    const { type } = this, order = RewardOrderModel.ins().orders[type];
    if (!order) return;
    const { rounds_cnt, order_value } = order;
    // The red point goes with the tap itself, even if the top level is reached and only a tip
    // follows.
    RedPointCtrl.ins().sendDelRPMsg(this.saleRed);
    // The level is the number of goals at or below the points: for goals of 120 and 240, 130
    // points make level 1 of 2, and the window opens. At 240 there is no level left to sell.
    if (RewardOrderHelper.getLvByExp(rounds_cnt, type, order_value).lv >= RewardOrderHelper.getMaxGrade(rounds_cnt, type)) {
      Toast.popTip(Lang.REWARDORDERLVMAX);
    } else Vopen('RewardBuyExpView', rounds_cnt, type);
  }

  private paid(chargeId: number) {
    // The event tells of other purchases too. Goods are numbered in the order of the types, so
    // type 2 answers to FIRST_GOODS + 1.
    if (chargeId !== FIRST_GOODS + this.type - 1) return;
    Vclose('RewardBuyHightPanel');
    this.ask();
  }
}
