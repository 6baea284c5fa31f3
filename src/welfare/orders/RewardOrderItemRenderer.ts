/*
 * Turns the taps on one row into a request for its own reward, a request for all of its type, or a
 * buying window. The `buyExp` flag of the row's data decides both which window opens and how the
 * button looks.
 */
import { Vopen } from '../../framework/view/ViewMgr';
import { OrderRowItem } from '../../ui/order/OrderRowItem';
import { RewardOrderCtrl } from './RewardOrderCtrl';
import type { RewardOrderRow } from './RewardOrderHelper';
import { RewardOrderModel } from './RewardOrderModel';

/** A level of an order whose points come from chests. */
export class RewardOrderItemRenderer extends OrderRowItem<RewardOrderRow> {
  protected claim(): void {
    RewardOrderCtrl.ins().sendGetRewMsg(this.data.Id, this.data.type);
  }

  protected claimAll(): void {
    RewardOrderCtrl.ins().sendOneGetMsg(this.data.type);
  }

  protected unlock(): void {
    const { buyExp, type } = this.data;
    if (buyExp) Vopen('RewardBuyExpView', RewardOrderModel.ins().orders[type]!.rounds_cnt, type);
    else Vopen('RewardBuyHightPanel');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // Set on at most one row, the first one not reached, and only while the high side is bought
    // and levels are sold.
    if (!this.data.buyExp) return;
    const { btnTake, btnMore } = this.ui;
    btnTake.visible = false;
    btnMore.visible = true;
    btnMore.label = '购买等级';
  }
}
