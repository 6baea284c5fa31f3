/*
 * Sells what the two feasts offer: packs for diamonds or for nothing, packs for real money, and
 * goods for feast coins. All goods are rows of one table, told apart by `Type`, and each sale is
 * held against the row's `Limit`. Two counters in the player's own feast state keep what he has
 * had: `packs` for what `buy` hands out, `bought` for real-money packs and coin goods. A sale
 * raises its counter before the shop is built again, so the answer already shows the new number.
 */
import type { sent } from '../../build/types/messages';
import { drawReward, payOut, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers, type Sale, sells } from '../rules';
import { type Feast, guildFeast, light, needFeast, ownOf, serversFeast } from './feast';

/** The kind of what is sold for coins. */
const COINS = 60;

const goodsOf = (type: number) =>
  Object.entries(tables.FeastGoodsData).map(([id, row]) => ({ id: Number(id), row })).filter(({ row }) => row.Type === type);

/** Can a pack be had for nothing? */
export const isPackFree = ({ type }: Feast, packs: Readonly<Record<number, number>>): boolean =>
  goodsOf(type).some(({ id, row: { Price, PayId, Limit } }) => !Price && !PayId && (packs[id] ?? 0) < Limit);

function shopOf(player: Player, feast: Feast): sent.limitfeast.S2c_heroshop_ui {
  const { packs, bought } = ownOf(player, feast);
  // A row with a `PayId` is counted in `bought`, because `deliver` writes there; the others are
  // counted in `packs`.
  const list = goodsOf(feast.type).map(({ id, row: { Title: title = '', RewardNo, Limit: limit, Price: price = 0, PayId } }) => ({
    id, title, rinfo: drawReward(RewardNo), limit, buy_num: (PayId ? bought : packs)[id] ?? 0, price, ...(PayId && { chongzhi_id: PayId }),
  }));
  return { list };
}

function buy(player: Player, feast: Feast, id: number) {
  const { own: { packs } } = needFeast(player, feast), { row } = goodsOf(feast.type).find((one) => one.id === id) ?? refuse(203);
  // What costs real money is refused like an unknown id; it is had only through the sales in
  // `packs` below.
  if (row.PayId) refuse(203);
  if ((packs[id] ?? 0) >= row.Limit) refuse(202);
  // A free pack skips the payment but still counts towards its limit: with a `Limit` of 1 the
  // second try is refused with 202.
  if (row.Price) spend(player, [{ tagtype: 'realyuanbao', count: row.Price }]);
  packs[id] = (packs[id] ?? 0) + 1;
  showRewards(player, drawReward(row.RewardNo));
  light(player);
  return shopOf(player, feast);
}

/** A pack for real money. */
const pack = (feast: () => Feast, push: 2523 | 2580, id: number): Sale => ({
  check(player) {
    if ((needFeast(player, feast()).own.bought[id] ?? 0) >= tables.FeastGoodsData[id]!.Limit) refuse(202);
  },
  deliver(player) {
    const { bought } = ownOf(player, feast());
    bought[id] = (bought[id] ?? 0) + 1;
    payOut(player, drawReward(tables.FeastGoodsData[id]!.RewardNo));
    player.push(push, shopOf(player, feast()));
  },
});

/**
 * Functions, so that a feast is read when a sale is checked or delivered, not while this module
 * loads.
 */
const alone = () => guildFeast, together = () => serversFeast;
export const packs = sells({
  3110: pack(alone, 2523, 3), 3111: pack(alone, 2523, 4), 3112: pack(together, 2580, 7), 3113: pack(together, 2580, 8),
});

function coinsOf(player: Player): sent.limitfeast.S2c_coinshop {
  const { coins: point, bought } = ownOf(player, serversFeast);
  const shop = goodsOf(COINS).map(({ id, row: { RewardNo, Limit: limit, Price: price = 0 } }) => (
    { id, rinfo: drawReward(RewardNo), price, limit, buy_num: bought[id] ?? 0 }
  ));
  return { point, shop, nfeast_coin: numberOf(player, 'FEAST_COIN') };
}

export const tellCoins = (player: Player): void => player.push(4162, coinsOf(player));

export default handlers({
  2522: (player) => shopOf(player, guildFeast),
  2524: (player, { id }) => buy(player, guildFeast, id),
  2579: (player) => shopOf(player, serversFeast),
  2581: (player, { id }) => buy(player, serversFeast, id),

  4160: coinsOf,
  4161(player, { id, count }) {
    const { own: { bought } } = needFeast(player, serversFeast), { row } = goodsOf(COINS).find((one) => one.id === id) ?? refuse(203);
    const all = (bought[id] ?? 0) + count;
    // A count below 1 would lower `all` and make the price negative, so it has to be refused
    // before anything is spent.
    if (count < 1) refuse(213);
    // With a limit of 5 and 2 bought, a count of 3 makes 5 and passes; 4 makes 6 and is refused as
    // a whole.
    if (all > row.Limit) refuse(202);
    spend(player, [{ tagtype: 'feast_coin', count: row.Price! * count }]);
    bought[id] = all;
    // The reward is drawn once and then multiplied: 10 of something, bought 3 times, is given as
    // 30.
    showRewards(player, drawReward(row.RewardNo).map((reward) => ({ ...reward, count: reward.count * count })));
    return coinsOf(player);
  },
});
