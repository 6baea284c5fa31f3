/*
 * Keeps the behaviour of the row it extends, but leads its unlock tap to the buying window of this
 * order.
 */
import { Vopen } from '../../framework/view/ViewMgr';
import { StarSoulOrderItemView } from './StarSoulOrderItemView';
import { StarSoulOrderModel } from './StarSoulOrderModel';

/** A level of the order of spirits. */
export class SpiritOrderItemView extends StarSoulOrderItemView {
  protected override unlock(): void {
    Vopen('SpiritOrderBuyWinView', StarSoulOrderModel.ins().rew, this.data.type);
  }
}
