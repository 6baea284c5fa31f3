/*
 * Shows one order and keeps it up to date. On being added it makes its type the model's current
 * one, dresses the page from the configuration and subscribes to the model; ask then requests the
 * round and the levels, and the answers come back through showRound and showLevels. A payment or
 * the change of the day leads to a new request, while purchases of levels and of the high side go
 * on in windows of their own.
 */
import type { sent } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DAY } from '../../framework/util/seconds';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { ItemGetWayView } from '../../bag/ways/ItemGetWayView';
import { PropItemInfo } from '../../records/PropItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointCtrl } from '../../role/RedPointCtrl';
import { RoleModel } from '../../role/RoleModel';
import type { OrderRow } from '../../ui/order/OrderRow';
import { OrderPane, orderSkin } from '../../ui/order/OrderPane';
import { SSOH } from '../../ui/order/SSOH';
import { Toast } from '../../ui/toast/Toast';
import { StarSoulOrderCtrl } from './StarSoulOrderCtrl';
import { StarSoulOrderModel } from './StarSoulOrderModel';

/** The page of an order that points fill: of holy gear, or of demons. */
export class StarSoulOrderView extends OrderPane {
  static override skin: object = orderSkin('StarSoulOrderItemView');
  protected readonly saleRed: number = 23303;

  constructor(protected readonly type: number) {
    super();
  }

  override onAdded(): void {
    super.onAdded();
    const { type, ui: { banner, imgOrder, btnBuy, btnBuyLv, btnGo } } = this, model = StarSoulOrderModel.ins();
    const { OrderName, BuyLeftDay } = Conf.SoulwarBase[type]!;
    // This must come before any levels are shown: the model's rounds, rew and sum_exp read the
    // order of its current type, and would otherwise describe the page seen before.
    model.type = type;
    // The configuration counts in days and the page in seconds, so a BuyLeftDay of 3 becomes
    // 259200.
    this.sellsLevelsAt = BuyLeftDay * DAY;
    banner.source = `ui2/welfare/star_order_${type}.jpg`;
    banner.title = `${OrderName}${Lang.ZHANLINGSTRING}`;
    imgOrder.source = PropItemInfo.getIoncUrl(SSOH.itemGetWayType(type));
    btnBuy.label = Lang.REWARDORDERLABEL3;
    this.addTouchEvent(btnBuy, () => this.buyHigh());
    this.addTouchEvent(btnBuyLv, () => this.buyLevels());
    this.addTouchEvent(btnGo, () => this.showWays());
    this.observeServerRedPoint(btnBuyLv, this.saleRed);
    this.observe(model.postMain, this.showRound);
    this.observe(model.postExit, this.showRound);
    // Claiming a single level also ends in postRew, so the rows are redrawn after a claim without
    // another request.
    this.observe(model.postRew, this.showLevels);
    RoleModel.ins().onEv('CHONGZHI', this.paid, this);
    this.refreshOn(this.ask, ...GameSceneModel.ins().on('EVENT_ZERO_HOUR'));
  }

  protected ask(): void {
    StarSoulOrderCtrl.ins().sendMainMsg(this.type);
    StarSoulOrderCtrl.ins().sendRewMsg(this.type);
  }

  protected showRound({ act_type, end_time }: Pick<sent.soulwar.S2c_MainUi, 'act_type' | 'end_time'>): void {
    // The model posts the rounds of other orders too, so those are dropped here. When the time
    // runs out, ask fetches the new state.
    if (act_type === this.type) this.showTime(end_time, () => this.ask());
  }

  protected showLevels(rows: readonly OrderRow[]): void {
    const { type } = this, model = StarSoulOrderModel.ins(), row = rows[0];
    // This drops the rows of another order, and an empty list as well, since its missing first row
    // has no type to match.
    if (row?.type !== type) return;
    const isFirst = type === 1;
    this.showScore(isFirst ? Lang.SOUL_RING_LABEL1 : Lang.SOUL_RING_LABEL2, model.sum_exp);
    this.showPreview(SSOH.getCfg(model.rounds, type)?.ShowReward ?? 0, isFirst ? Lang.SOUL_RING_BADGE_ORDER1 : Lang.SOUL_RING_BADGE_ORDER2);
    this.showHigh(row.IsBuyHigh);
    this.showRows(rows);
  }

  protected showWays(): void {
    ItemGetWayView.showView(SSOH.itemGetWayType(this.type));
  }

  protected buyHigh(): void {
    Vopen('StarSoulOrderBuyWinView', StarSoulOrderModel.ins().rew, this.type);
  }

  protected paid(chargeId: number): void {
    // Payments for other goods raise the same event. Only the charge of this order closes the
    // window and fetches the levels, whose answer also says whether the high side is open.
    if (chargeId !== Conf.SoulwarBase[this.type]!.ChongZhiId) return;
    Vclose('StarSoulOrderBuyWinView');
    StarSoulOrderCtrl.ins().sendRewMsg(this.type);
  }

  private buyLevels() {
    const { type } = this, model = StarSoulOrderModel.ins();
    // The red point is cleared on the tap itself, even if the order is full and only a tip
    // appears.
    RedPointCtrl.ins().sendDelRPMsg(this.saleRed);
    if (model.getLv(type) >= SSOH.getMaxGrade(type)) Toast.popTip(Lang.HERO_UP_MAX_GRADE);
    else Vopen('StarSoulOrderBuyExpView', model.rounds, type);
  }
}
