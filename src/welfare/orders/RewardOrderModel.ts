import type { sent } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';

type Order = Readonly<Required<sent.reward_order.Order>>;

/** How far the player is in the orders whose points come from chests, by their type. */
export class RewardOrderModel extends BaseModel {
  /** The one that the player looks at. */
  type = 1;
  readonly orders: Record<number, Order> = {};

  /** It was asked for, or levels were bought: the page stands anew. */
  setOrder(order: sent.reward_order.Order): void {
    this.keep(order);
    this.dispatch('MAINUIBACK', this.orders);
  }

  /** Something was taken or earned. A new round is to be asked for. */
  updateOrder(order: sent.reward_order.Order): void {
    const isOver = this.orders[order.type]?.rounds_cnt !== order.rounds_cnt;
    this.keep(order);
    this.dispatch(isOver ? 'CHANGE_REF' : 'GOTBACK', this.orders);
  }

  private keep(order: sent.reward_order.Order) {
    this.orders[order.type] = { reward_info: [], high_reward_info: [], ...order };
  }
}
