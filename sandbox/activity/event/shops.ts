/*
 * Keeps three shops that differ only in their goods, their look and the field in which they send
 * their rows. A good has no id of its own: its id is its place in the list, from 1 on, and the
 * player's purchases are counted under that id. Each purchase goes through sell with the shop's
 * list and the player's counts, and the answer is the one row that was bought, built by the same
 * rowOf that fills the whole list.
 */
import { drawReward } from '../../bag/rewards';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { type Bought, type Good, sell } from '../goods';

/**
 * These two are the values of price_type that rowOf sends.
 */
const DIAMONDS = 2;
const ITEM = 11;

const diamonds = (count: number) => ({ tagtype: 'realyuanbao', count });
const things = (no: number, count: number) => ({ tagtype: 'item', no, count });

/** What the campaign also brings, only sooner. */
const supplies: readonly Good[] = [
  { reward: 12020, cost: diamonds(80), limit: 5 }, { reward: 12021, cost: diamonds(80), limit: 5 },
  { reward: 12022, cost: diamonds(50), limit: 5 }, { reward: 12023, cost: diamonds(50), limit: 10 },
  { reward: 12024, cost: diamonds(40), limit: 10 }, { reward: 12025, cost: diamonds(70), limit: 5 },
];
/** Heroes and their fragments. */
const heroes: readonly Good[] = [
  { reward: 12030, cost: diamonds(220), limit: 5 }, { reward: 12031, cost: diamonds(300), limit: 3 },
  { reward: 12032, cost: diamonds(1000), limit: 1 }, { reward: 12033, cost: diamonds(90), limit: 5 },
  { reward: 12034, cost: diamonds(90), limit: 5 }, { reward: 12035, cost: diamonds(50), limit: 10 },
];
/** Common things for better ones. */
const swaps: readonly Good[] = [
  { reward: 12040, cost: things(10001, 8), limit: 3 }, { reward: 12041, cost: things(10019, 8), limit: 5 },
  { reward: 12042, cost: things(100005, 250), limit: 5 }, { reward: 12043, cost: things(10041, 6), limit: 5 },
  { reward: 12044, cost: things(10043, 6), limit: 5 }, { reward: 12045, cost: things(10009, 10), limit: 3 },
];

const rowsOf = (goods: readonly Good[], bought: Bought) => goods.map((_, i) => rowOf(goods, bought, i + 1));

/**
 * The id must lie between 1 and the length of the list, or the destructuring throws. A cost
 * without an item number is in diamonds: the first supply gives price_type 2, price_no 0 and price
 * 80, while the first swap gives 11, 10001 and 8. A good never bought has no entry and counts as
 * 0.
 */
function rowOf(goods: readonly Good[], bought: Bought, id: number) {
  const { cost: { no = 0, count: price }, reward, limit } = goods[id - 1]!, buy_cnt = bought[id] ?? 0;
  return { id, sort_no: id, price_type: no ? ITEM : DIAMONDS, price_no: no, price, limit, buy_cnt, rinfo: drawReward(reward) };
}

/**
 * A function, so that each call makes a new object and the shops never share their counts.
 */
const own = () => ({ bought: {} as Bought });

export const supplyShop = new Activity({
  kind: 106, places: { feast: 6 },
  name: '限时商城', help: 4766, image: 'event_supplies', own, tell: (_, { bought }) => ({ list: rowsOf(supplies, bought) }),
});
export const heroShop = new Activity({
  kind: 112, places: { feast: 7 },
  name: '英雄商店', help: 4770, image: 'event_heroes', own, tell: (_, { bought }) => ({ iinfo: rowsOf(heroes, bought) }),
});
export const exchange = new Activity({
  kind: 121, places: { feast: 11, heart: 5 },
  name: '以物易物', help: 4775, image: 'event_exchange', own, tell: (_, { bought }) => ({ list: rowsOf(swaps, bought) }),
});

type Swap = { themeact_no: number; tab_no: number; item_idx: number; item_cnt: number };

/**
 * Answers two requests alike. The row is built after the sale from the same bought object that
 * sell was given, so a count recorded there is already in it.
 */
function swap(player: Parameters<typeof sell>[0], { item_idx, item_cnt, ...question }: Swap) {
  const { bought } = exchange.asked(player, question).own;
  sell(player, swaps, bought, item_idx, item_cnt);
  return { info: rowOf(swaps, bought, item_idx) };
}

export default handlers({
  834: supplyShop.answer,
  936: heroShop.answer,
  1113: exchange.answer,

  4602(player, { id, buy_num, ...question }) {
    const { bought } = supplyShop.asked(player, question).own;
    sell(player, supplies, bought, id, buy_num);
    return { info: rowOf(supplies, bought, id) };
  },

  // This request carries no number of pieces, so how many are sold is left to sell.
  1325(player, { id, ...question }) {
    const { bought } = heroShop.asked(player, question).own;
    sell(player, heroes, bought, id);
    return { iinfo: rowOf(heroes, bought, id) };
  },

  1114: swap,
  2202: swap,
});
