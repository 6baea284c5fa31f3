/*
 * Runs two event shops that sell the same goods for one shared currency but count purchases
 * separately. The number of the asked tab decides through shopOf which shop answers, then sell
 * works on that shop's own bought counts. A good is known by its position in goods, counted from
 * 1, both in what is told and in what is bought. Coins that come in through coins change the one
 * balance, so both shops are pushed.
 */
import { drawReward } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { gain, numberOf } from '../../role/role';
import { gives, handlers } from '../../rules';
import { Activity } from '../Activity';
import { type Bought, type Good, sell } from '../goods';
import { giftBoard } from './giftBoard';

/**
 * The tag links three places: the cost of the goods, the giver in coins below, and the rewards
 * that carry it.
 */
const COIN = 'capsulecash';
/** The price type of shops that stands for it. */
const PRICE = 24;

/** What only events bring: pieces of magic wares, destinies, travellers, gifts for heroes, skins. */
const goods: readonly Good[] = [
  [12010, 30, 10], [12011, 80, 3], [12012, 60, 4], [12013, 40, 5], [12014, 60, 4], [12015, 50, 3], [12016, 120, 2], [12017, 10, 20],
  [12018, 200, 1], [13010, 130, 3], [13011, 20, 20], [13012, 30, 20], [13013, 40, 10], [13014, 60, 10],
  [13015, 300, 1], [13016, 300, 1], [13017, 300, 1], [13112, 50, 6],
].map(([reward, count, limit]) => ({ reward: reward!, limit: limit!, cost: { tagtype: COIN, count: count! } }));

/** Coins of the board are lost where there is none. */
const BOARD_COINS = 13013;
/**
 * Used for the list as well as for buying, so that a good hidden from the list can't be bought by
 * its number either.
 */
const isSold = (player: Player, { reward }: Good) => reward !== BOARD_COINS || giftBoard.tabs(player).length > 0;

/**
 * The index comes from the full list, not from what is left after hiding. A hidden good therefore
 * leaves a gap in the numbers, and the keys of bought keep meaning the same goods.
 */
const told = (player: Player, { bought }: { bought: Bought }) => ({
  risk_cash: numberOf(player, 'CapsuleCash'),
  list: goods.flatMap((good, i) => (isSold(player, good) ? [{
    itemIdx: i + 1, shopType: 1, priceType: PRICE, price: good.cost.count, limit: good.limit, buy_cnt: bought[i + 1] ?? 0,
    rinfo: drawReward(good.reward),
  }] : [])),
});

/**
 * A function, so that each call makes a fresh object and no two players or shops share their
 * counts.
 */
const own = () => ({ bought: {} as Bought });

/** The shop for the event's coins. */
export const coinShop = new Activity({
  kind: 114, places: { feast: 8, firework: 18 }, name: '庆典商店', help: 4772, image: 'event_shop', ways: [272], own, tell: told,
});
export const secondShop = new Activity({
  kind: 131, places: { firework: 19 }, name: '海湾商店', help: 4779, image: 'event_gulf', own, tell: told,
});

/**
 * The last digit of a tab number is dropped to get the kind: 1312 gives 131 and so the second
 * shop. Whatever else is asked goes to the first one.
 */
const shopOf = (tabNo: number) => (Math.floor(tabNo / 10) === secondShop.kind ? secondShop : coinShop);

export const coins = gives({
  [COIN](player, _, count) {
    gain(player, 'CapsuleCash', count);
    for (const shop of [coinShop, secondShop]) shop.push(player, 974);
  },
});

export default handlers({
  973: (player, question) => shopOf(question.tab_no).answer(player, question),

  972(player, { itemIdx, buy_num, ...question }) {
    const shop = shopOf(question.tab_no), { tab, own: { bought } } = shop.asked(player, question), good = goods[itemIdx - 1];
    // An index without a good passes this test and is left to sell. A buy_num of 0 or none counts
    // as one piece below.
    if (good && !isSold(player, good)) refuse(5201);
    sell(player, goods, bought, itemIdx, buy_num || 1);
    return shop.told(player, tab);
  },
});
