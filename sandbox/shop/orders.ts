import { tables } from '../data';
import { dayOf } from '../login/calendar';
import type { Player } from '../Player';
import { gain } from '../role/role';
import { handlers, pages } from '../rules';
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

const DIAMONDS_PER_YUAN = 10;

/** What was spent today and in the last 30 days, in yuan. */
function spentOf({ state, world }: Player) {
  const today = dayOf(world);
  const since = (day: number) => state.orders.reduce((sum, order) => sum + (order.paidOn >= day ? order.yuan : 0), 0);
  return { today_chongzhi: since(today), month_chongzhi: since(today - 29) };
}

/** What a minor may still spend follows from this. */
export function tellSpent(player: Player): void {
  player.push(713, { age: 18, online_time: player.state.online.today, ...spentOf(player) });
}

export const priceOf = (chargeId: number) => tables.RechargeAmountData[tables.PayData[chargeId]?.RechargeId ?? 0]?.Rmb ?? 0;

function order({ state: { orders }, world }: Player, chargeId: number): Order {
  const order = { id: `${world.clock.now()}-${orders.length + 1}`, chargeId, yuan: priceOf(chargeId), paidOn: 0 };
  orders.push(order);
  return order;
}

/** The money has arrived: the goods go out, once. */
export function deliver(player: Player, id: string): boolean {
  const order = player.state.orders.find((one) => one.id === id);
  if (!order || order.paidOn) return false;
  order.paidOn = dayOf(player.world);
  giveGoods(player, order.chargeId);
  gain(player, 'TotalRechargeAmount', order.yuan);
  tellSpent(player);
  return true;
}

export function giveGoods(player: Player, chargeId: number): void {
  const diamonds = priceOf(chargeId) * DIAMONDS_PER_YUAN;
  const deliver = player.world.rules.goods[chargeId];
  if (deliver) {
    deliver(player);
  } else if (diamonds) {
    gain(player, 'RealYuanBao', diamonds);
    gain(player, 'TotalRealYBAmount', diamonds);
  }
  player.push(639, { chongzhi_id: chargeId });
}

/** Buys without paying, as developers do. */
export function charge(player: Player, chargeId: number): boolean {
  return !!tables.PayData[chargeId] && deliver(player, order(player, chargeId).id);
}

export const web = pages({
  'payment/createorder': ({ account = '', payIndex, extra = '' }, world: World) => {
    const chargeId = Number(/chongZhiId:(\d+)/.exec(extra)?.[1]);
    const product = tables.PayData[chargeId];
    if (!product || product.RechargeId !== Number(payIndex)) return { code: 1, message: '商品不存在' };
    const { id, yuan } = order(world.player(account), chargeId);
    return {
      code: 0,
      message: '',
      data: {
        developerUrl: '', amount: yuan, ratio: DIAMONDS_PER_YUAN, productName: `${yuan}元`, count: 1, productId: payIndex,
        extraData: extra, cpOrderId: id,
      },
    };
  },

  /** The shop of the host tells that the player has paid. */
  'payment/paid': ({ account = '', cpOrderId = '' }, world) => ({ code: deliver(world.player(account), cpOrderId) ? 0 : 1 }),
});

export default handlers({
  /** What costs nothing. */
  631: (player, { ChongZhiId }) => {
    const isFree = !!tables.PayData[ChongZhiId] && !priceOf(ChongZhiId);
    if (isFree) giveGoods(player, ChongZhiId);
    return { ret: isFree ? 1 : 0 };
  },
});
