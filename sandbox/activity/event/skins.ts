/*
 * Offers two skins for sale and, apart from any purchase, a free gift beside each. The gifts are
 * taken by request and remembered by place in the list, from 1 on. The sale goes through the goods
 * table instead, keyed by chongzhiId, where check decides whether the player may buy and deliver
 * hands over the rewards and tells the client which skin came.
 */
import { drawReward, payOut, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers, sells } from '../../rules';
import { Activity } from '../Activity';

/** The skins that are sold, in their order: their rows in `PayData` and `RewardData`. */
const sales = [
  { heroNo: 1003, fashionNo: 1, chongzhiId: 3192, reward: 12540 },
  { heroNo: 1012, fashionNo: 1, chongzhiId: 3193, reward: 12541 },
];
/** What each brings for nothing, once. */
const FREE = 13018;

/**
 * A skin that has an end does not count, so who holds one for a time can still buy it for good.
 */
const isOwned = ({ state }: Player, { heroNo, fashionNo }: (typeof sales)[number]) =>
  state.skins.owned.some(({ hero, fashion, end }) => hero === heroNo && fashion === fashionNo && !end);

/** Skins of heroes. */
export const skinSale = new Activity({
  kind: 143, places: { stars: 5 }, name: '华裳特卖', help: 4784, ways: [293], own: () => ({ taken: [] as number[] }),
  reds: { 35018: (_, { taken }) => taken.length < sales.length },
  tell: (player, { taken }) => ({
    list: sales.map((sale, i) => {
      const { heroNo, fashionNo, chongzhiId, reward } = sale;
      return {
        heroNo, fashionNo, chongzhiId, sort: i + 1, owned: Number(isOwned(player, sale)), taked: Number(taken.includes(i + 1)),
        skinfo: drawReward(reward), frinfo: drawReward(FREE),
      };
    }),
  }),
});

export const goods = sells(Object.fromEntries(sales.map((sale) => [sale.chongzhiId, {
  check(player: Player) {
    if (!skinSale.tabs(player).length) refuse(8150);
    if (isOwned(player, sale)) refuse(3511);
  },
  deliver(player: Player) {
    // CELEBRATED is declared further down; that works because it is read only when deliver runs,
    // after the module has loaded.
    payOut(player, drawReward(sale.reward), CELEBRATED);
    player.push(1563, { heroNo: sale.heroNo, fashionNo: sale.fashionNo });
  },
}])));

/** So rewards are shown that hold a skin. */
const CELEBRATED = 6;

export default handlers({
  1564: skinSale.answer,

  1690(player, { seq, ...question }) {
    const { taken } = skinSale.asked(player, question).own;
    // A seq of 0 or 3 finds no sale and is refused like a gift already taken.
    if (!sales[seq - 1] || taken.includes(seq)) refuse(5200);
    taken.push(seq);
    showRewards(player, drawReward(FREE));
    skinSale.light(player);
    return { seq };
  },
});
