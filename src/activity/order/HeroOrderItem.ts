/*
 * Draws one grade of an order and turns its taps into requests or the purchase window. Event, tab
 * and type come from the row itself, not from the model's open order.
 */
import { Vopen } from '../../framework/view/ViewMgr';
import type { OrderRow } from '../../ui/order/OrderRow';
import { OrderRowItem } from '../../ui/order/OrderRowItem';
import { HeroOrderCtrl } from './HeroOrderCtrl';
import type { HeroOrderRow } from './HeroOrderModel';
import { lookOf } from './heroOrders';

/** A grade of a theme event's order. */
export class HeroOrderItem extends OrderRowItem<OrderRow & HeroOrderRow> {
  protected override dataChanged(): void {
    super.dataChanged();
    const { type, subType, Score, Experience } = this.data;
    // Reaching the total is enough: 600 of 600 changes the mark. Below it, the picture stays as
    // the base class left it.
    if (Score >= Experience) this.ui.imgMark.source = lookOf(type, subType).ActListIcon;
  }

  protected claim(): void {
    const { themeact_no, tab_no, Id } = this.data;
    HeroOrderCtrl.ins().sendGetReward(themeact_no, tab_no, Id);
  }

  protected claimAll(): void {
    const { themeact_no, tab_no } = this.data;
    HeroOrderCtrl.ins().sendAllGetReward(themeact_no, tab_no);
  }

  protected unlock(): void {
    Vopen('HeroOrderBuyWin', this.data.type, this.data.subType);
  }
}
