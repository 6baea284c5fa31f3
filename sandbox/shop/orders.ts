import { owed } from '../bag/bag';
import { showRewards } from '../bag/rewards';
import { errorText, tables } from '../data';
import { dayOf } from '../login/calendar';
import type { Player } from '../Player';
import { Refusal, refuse } from '../Refusal';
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

/** May the player have it now? Refuses where not. */
export function checkSale(player: Player, chargeId: number, tag = ''): void {
  if (!tables.PayData[chargeId]) refuse(203);
  player.world.rules.goods[chargeId]?.check?.(player, tag);
}

/** The money has arrived: the goods go out, once, whatever has happened since the order, and even into a full bag. */
export function deliver(player: Player, id: string): boolean {
  const order = player.state.orders.find((one) => one.id === id);
  if (!order || order.paidOn) return false;
  order.paidOn = dayOf(player.world);
  owed(player, () => giveGoods(player, order.chargeId));
  gain(player, 'TotalRechargeAmount', order.yuan);
  for (const { paid } of player.world.rules.times) paid?.(player, order.yuan);
  tellSpent(player);
  return true;
}

/** What money brings that buys nothing else, or what the player has already. */
export function giveDiamonds(player: Player, chargeId: number): void {
  const diamonds = priceOf(chargeId) * DIAMONDS_PER_YUAN;
  if (!diamonds) return;
  showRewards(player, [{ tagtype: 'realyuanbao', count: diamonds }], 0);
  gain(player, 'TotalRealYBAmount', diamonds);
}

export function giveGoods(player: Player, chargeId: number, tag = ''): void {
  const sale = player.world.rules.goods[chargeId];
  if (sale) sale.deliver(player, tag);
  else giveDiamonds(player, chargeId);
  player.push(639, { chongzhi_id: chargeId });
}

/** Buys without paying, as developers do. */
export function charge(player: Player, chargeId: number): boolean {
  checkSale(player, chargeId);
  return deliver(player, order(player, chargeId).id);
}

export const web = pages({
  'payment/createorder': ({ account = '', payIndex, extra = '' }, world: World) => {
    const chargeId = Number(/chongZhiId:(\d+)/.exec(extra)?.[1]);
    const product = tables.PayData[chargeId];
    if (!product || product.RechargeId !== Number(payIndex)) return { code: 1, message: '商品不存在' };
    const player = world.player(account);
    try {
      checkSale(player, chargeId);
    } catch (error) {
      if (error instanceof Refusal) return { code: error.code, message: errorText(error.code) };
      throw error;
    }
    const { id, yuan } = order(player, chargeId);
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
  /** What costs nothing; where no rule says how often, not at all. */
  631: (player, { ChongZhiId, extraData }) => {
    if (priceOf(ChongZhiId) || !player.world.rules.goods[ChongZhiId]?.check) refuse(203);
    checkSale(player, ChongZhiId, extraData);
    giveGoods(player, ChongZhiId, extraData);
    return { ret: 1 };
  },
});
