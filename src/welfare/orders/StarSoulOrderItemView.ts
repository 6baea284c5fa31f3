/*
 * Passes the taps on a level's row on: one claim, a claim of everything ready, or the window that
 * sells the high side, which gets the rows of the order on show.
 */
import { Vopen } from '../../framework/view/ViewMgr';
import { OrderRowItem } from '../../ui/order/OrderRowItem';
import { StarSoulOrderCtrl } from './StarSoulOrderCtrl';
import { StarSoulOrderModel } from './StarSoulOrderModel';

/** A level of an order that points fill. */
export class StarSoulOrderItemView extends OrderRowItem {
  protected claim(): void {
    StarSoulOrderCtrl.ins().sendGetRewMsg(this.data.Id, this.data.type);
  }

  protected claimAll(): void {
    StarSoulOrderCtrl.ins().sendOneGetMsg(this.data.type);
  }

  protected unlock(): void {
    Vopen('StarSoulOrderBuyWinView', StarSoulOrderModel.ins().rew, this.data.type);
  }
}
