/*
 * Reuses the window that sells levels for orders that store only points. It overrides where the
 * window finds its level, points, tables and texts, so that they come from RewardOrderModel and
 * RewardOrderHelper, and it sends the purchase through RewardOrderCtrl.
 */
import { Conf } from '../../framework/config/Conf';
import { StarSoulOrderBuyExpView } from '../../ui/order/StarSoulOrderBuyExpView';
import { RewardOrderCtrl } from './RewardOrderCtrl';
import { RewardOrderHelper } from './RewardOrderHelper';
import { orderIcon } from './orderIcon';
import { RewardOrderModel } from './RewardOrderModel';

/** Sells levels of an order whose points come from chests. */
export class RewardBuyExpView extends StarSoulOrderBuyExpView {
  override get level(): number {
    return this.reached.lv;
  }

  override get exp(): number {
    return this.reached.exp;
  }

  override get isHight(): boolean {
    return !!RewardOrderModel.ins().orders[this.type]?.high;
  }

  override get cfgData() {
    return RewardOrderHelper.getLevels(this.rounds, this.type);
  }

  override get maxGrade(): number {
    return RewardOrderHelper.getMaxGrade(this.rounds, this.type);
  }

  override get rewCfgData() {
    return RewardOrderHelper.getGrades(this.rounds, this.type);
  }

  override open(rounds: number, type = 1): void {
    super.open(rounds, type);
    // The offer is worked out again on either event, because the points may have changed while the
    // window is open.
    this.refreshOn(this.offer, ...RewardOrderModel.ins().on('GOTBACK', 'MAINUIBACK'));
  }

  override setBuyItemIconRes(): void {
    this.ui.imgExp.source = orderIcon(this.type);
  }

  override setBuyDesc(points: number): void {
    this.ui.labExp.text = `购买${Conf.RewardOrderUnlockData[this.type]!.OrderName}积分：${points}`;
  }

  override touchBuy(): void {
    // The window closes right after sending, without waiting for an answer.
    RewardOrderCtrl.ins().sendUpMsg(this.levels, this.type);
    this.closeSelf();
  }

  /**
   * Level and rest both come from one sum of points, worked out at each reading; an order that is
   * not there counts as 0 points.
   */
  private get reached() {
    return RewardOrderHelper.getLvByExp(this.rounds, this.type, RewardOrderModel.ins().orders[this.type]?.order_value ?? 0);
  }
}
