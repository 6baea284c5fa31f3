/*
 * Keeps a player's standing orders for a small range of goods and buys them for him minute by
 * minute, as far as his money goes. 2428 stores the orders, 2427 shows the goods with what is left
 * of them today, and the minute tick does the buying. They share the saved orders and reach them
 * through `ordersOf`, which has to run first since it starts the new day.
 */
import type { sent } from '../../build/types/messages';
import { ePriceToCurrencyType } from '../../src/role/ePriceToCurrencyType';
import { RoleHelper } from '../../src/role/RoleHelper';
import { addUp, payOut, type Reward } from '../bag/rewards';
import type { Player } from '../Player';
import { gameDay, ofToday } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf, pay } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';

/** What the player wants of a good, and what he got of it today. */
interface Order {
  /** So many each day. */
  wanted: number;
  select: number;
  /** Still to buy today. */
  cnt: number;
  had: number;
}

declare module '../slice' {
  interface State {
    /** By good. */
    maid: { day: number; orders: Record<number, Order>; bought: Reward[] };
  }
}

export const maid = slice('maid', () => ({ day: 0, orders: {}, bought: [] }));

interface Good {
  no: number;
  count: number;
  price: number;
  type: number;
  /** So often a day. */
  most: number;
  discount?: number;
}

const [GOLD, DIAMONDS, HERO] = [1, 2, 5];
const DAILY = 1;
/** By shop and number. */
const SHOPS: Readonly<Record<number, Readonly<Record<number, Good>>>> = {
  1001: {
    101: { no: 10001, count: 1, price: 100, type: DIAMONDS, most: 5 },
    102: { no: 10019, count: 5, price: 68, type: DIAMONDS, most: 3, discount: 9 },
    103: { no: 10009, count: 3, price: 36, type: DIAMONDS, most: 5 },
    104: { no: 100005, count: 50, price: 80_000, type: GOLD, most: 4 },
    105: { no: 110021, count: 20, price: 40_000, type: GOLD, most: 4 },
    106: { no: 120011, count: 20, price: 40_000, type: GOLD, most: 4 },
  },
  1005: {
    201: { no: 10019, count: 2, price: 60, type: HERO, most: 2 },
    202: { no: 10010, count: 1, price: 120, type: HERO, most: 1 },
  },
};
/**
 * Good numbers are unique across the shops, so the shop needn't be known. An unknown number is
 * refused.
 */
const goodOf = (lib: number) => Object.values(SHOPS).find((goods) => goods[lib])?.[lib] ?? refuse(203);
const moneyOf = (type: number) => RoleHelper.getMoneyAttrKey(ePriceToCurrencyType[type]!)!;

/** Each day begins with what the player wants of it. */
function ordersOf({ state: { maid }, world }: Player) {
  // Orders outlive the day and only their counts start again: with 3 wanted and 2 bought
  // yesterday, `cnt` is 3 and `had` is 0. `select` stays as it was.
  if (maid.day !== gameDay(world)) for (const order of Object.values(maid.orders)) Object.assign(order, { cnt: order.wanted, had: 0 });
  return ofToday(maid, world, { bought: [] }).orders;
}

function told(player: Player): sent.maid.S2c_maid_shop_ui {
  const orders = ordersOf(player);
  const shops = Object.entries(SHOPS).map(([shop, goods]) => ({
    shop_no: Number(shop),
    linfo: Object.entries(goods).map(([lib, { no, count, price, type, most, discount = 0 }]) => {
      // A good that was never ordered has no entry and is shown unmarked, with its full daily
      // number left.
      const { select = 0, cnt = 0, had = 0 } = orders[Number(lib)] ?? {};
      return {
        lib_no: Number(lib), item_no: no, item_cnt: count, price, price_type: type, leftbuy_cnt: most - had, max_cnt: most,
        limit_buy_type: DAILY, discount, is_select: select, cnt,
      };
    }),
  }));
  return { shops, bought: player.state.maid.bought };
}

/** She buys what is marked, as far as the money goes. */
function shop(player: Player) {
  const bought: Reward[] = [];
  for (const [lib, order] of Object.entries(ordersOf(player))) {
    if (!order.select || !order.cnt) continue;
    const { no, count, price, type, most } = goodOf(Number(lib)), money = moneyOf(type);
    // The money is read anew for each good, since those before it in the loop are already paid
    // for. With 250 diamonds, a price of 100 and 3 still to buy, this gives 2; the third is tried
    // again in the next minute.
    const times = Math.min(order.cnt, Math.floor(numberOf(player, money) / price));
    if (!times) continue;
    pay(player, money, times * price);
    order.cnt -= times;
    order.had += times;
    // Nobody can call off what is sold out: the next day asks anew.
    if (order.had >= most) order.select = 0;
    bought.push({ tagtype: 'item', no, count: times * count });
  }
  if (!bought.length) return;
  payOut(player, bought, 0);
  player.state.maid.bought = addUp([...player.state.maid.bought, ...bought]);
}

export default handlers({
  everyMinute: shop,

  2427: told,

  2428(player, { shops = [] }) {
    const orders = ordersOf(player);
    for (const { lib_no, cnt, select } of shops.flatMap(({ siinfo = [] }) => siinfo)) {
      const { most } = goodOf(lib_no), had = orders[lib_no]?.had ?? 0;
      // Put as a negated range so that a missing or NaN `cnt` is refused too, as comparisons with
      // it are false. With `most` 5 and `had` 2, 0 to 3 pass.
      if (!(cnt >= 0 && cnt <= most - had)) refuse(202);
      // `cnt` is for the rest of today, `wanted` for a whole day: with 2 bought and 3 more asked
      // for, tomorrow starts with 5.
      orders[lib_no] = { wanted: had + cnt, cnt, select: select ? 1 : 0, had };
    }
    return told(player);
  },
});
