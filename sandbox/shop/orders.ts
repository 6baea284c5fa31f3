import { tables } from '../data';
import { dayOf } from '../login/calendar';
import type { Player } from '../Player';
import { pages } from '../rules';
import { slice } from '../slice';
import type { World } from '../World';

declare module '../slice' {
  interface State {
    orders: Order[];
  }
}

export interface Order {
  id: string;
  /** What is bought, by its row in `PayData`. */
  chargeId: number;
  yuan: number;
  /** The day on which it was paid; 0 before. */
  paidOn: number;
}

export const orders = slice('orders', () => []);

/** What was spent today and in the last 30 days, in yuan. */
export function spentOf({ state, world }: Player) {
  const today = dayOf(world);
  const since = (day: number) => state.orders.reduce((sum, order) => sum + (order.paidOn >= day ? order.yuan : 0), 0);
  return { today_chongzhi: since(today), month_chongzhi: since(today - 29) };
}

/** The money has arrived: the goods go out, once. */
export function deliver(world: World, account: string, id: string): boolean {
  const player = world.player(account);
  const order = player.state.orders.find((one) => one.id === id);
  if (!order || order.paidOn) return false;
  order.paidOn = dayOf(world);
  player.push(639, { chongzhi_id: order.chargeId });
  return true;
}

export default pages({
  'payment/createorder': ({ account = '', payIndex, extra = '' }, world) => {
    const chargeId = Number(/chongZhiId:(\d+)/.exec(extra)?.[1]);
    const product = tables.PayData[chargeId];
    if (!product || product.RechargeId !== Number(payIndex)) return { code: 1, message: '商品不存在' };
    const { orders } = world.player(account).state;
    const yuan = tables.RechargeAmountData[product.RechargeId]!.Rmb;
    const id = `${world.clock.now()}-${orders.length + 1}`;
    orders.push({ id, chargeId, yuan, paidOn: 0 });
    const data = { developerUrl: '', amount: yuan, ratio: 10, productName: `${yuan}元`, count: 1, productId: payIndex, extraData: extra, cpOrderId: id };
    return { code: 0, message: '', data };
  },

  /** The shop of the host tells that the player has paid. */
  'payment/paid': ({ account = '', cpOrderId = '' }, world) => ({ code: deliver(world, account, cpOrderId) ? 0 : 1 }),
});
