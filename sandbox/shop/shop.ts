/*
 * Answers the messages of the shops: showing a page, refreshing it, buying from it, and keeping
 * wishes and ticks. What stands on a shelf and what it costs is worked out in `./shelves`; the
 * handlers here check that the shop is open, take the payment and write the purchase into the
 * `bought` that `shelvesOf` returns. Whatever may change what is free or affordable ends in
 * `tellRed`, which works out the red points afresh from the present state.
 */
import type { shop as told } from '../../build/types/messages';
import { amountOf } from '../bag/bag';
import { handOver, moneyOf, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { did } from '../welfare/tasks';
import { openShops, SHOPS } from './goods';
import { bargain, fillAnew, goodAt, goodsTold, pageTold, priceOf, shelvesOf, sumOf } from './shelves';

declare module '../slice' {
  interface State {
    /** The hero for whom arts are recommended, and what the daily shop buys by itself at each refresh. */
    shopWishes: { hero: number; ticked: number[]; isOn: boolean };
  }
}

export const shopWishes = slice('shopWishes', () => ({ hero: 0, ticked: [], isOn: false }));

const DAILY = 1001;
const OFFERS = 1009;
/** These take what the player has earned in the guild, in the arena and with his team. */
const EARNED: Readonly<Record<number, string>> = { 1002: 'ClubCash', 1004: 'Renown', 1007: 'ChampionCoin' };
const GIFT = 1;
const SHOP_FUNCTION = 1491;
const Red = { REFRESH: 501, GIFT: 502 } as const;
const GIVE_UP = -1;

/**
 * Gives the number back, so it can stand inside another call: a closed shop is refused before its
 * shelves are touched.
 */
const openShop = (player: Player, shop: number) => (openShops(player).includes(shop) ? shop : refuse(203));

/**
 * Each cost is compared by itself with all that the player has, so two entries of one currency
 * would not be added up. The lists come from `priceOf`, which makes one entry at most; for a price
 * of 0 the list is empty and counts as payable.
 */
const hasAll = (player: Player, costs: readonly Reward[]) => costs.every(({ tagtype, no = 0, count }) => {
  return (tagtype === 'item' ? amountOf(player, no) : numberOf(player, moneyOf(tagtype))) >= count;
});

/** Can the player pay for something there that he has not seen yet? */
const hasNews = (player: Player, shop: number) => !shelvesOf(player, shop).seen &&
  pageTold(player, shop).ilist!.some(({ price_type, price, price_itemNo, leftbuy_cnt }) =>
    leftbuy_cnt !== 0 && hasAll(player, priceOf(price_type, price, price_itemNo)));

/** What is there for nothing has a red point, and what the player's earned coins are enough for. */
function tellRed(player: Player) {
  const functions = openFunctions(player), shops = openShops(player), isOpen = functions.includes(SHOP_FUNCTION);
  const hasRefresh = shelvesOf(player, DAILY).free < (tables.ShopRefreshData[DAILY]!.FreeRefreshLimit ?? 0);
  showRedTip(player, Red.REFRESH, isOpen && hasRefresh);
  showRedTip(player, Red.GIFT, isOpen && !shelvesOf(player, OFFERS).bought[GIFT]);
  for (const shop of Object.keys(EARNED).map(Number)) {
    const { RedTipsNo, ShopOpenId } = tables.ShopData[shop]!;
    showRedTip(player, RedTipsNo!, shops.includes(shop) && functions.includes(ShopOpenId!) && hasNews(player, shop));
  }
}

/** Buys what is ticked and stands there, as often as it can be had and paid. */
function buyTicked(player: Player): { rinfo: Reward[]; cinfo: Reward[] } {
  const { ticked, isOn } = player.state.shopWishes, brought: Reward[][] = [], cost: Reward[][] = [];
  const there = isOn ? pageTold(player, DAILY).ilist!.filter(({ idx }) => ticked.includes(idx)) : [];
  for (const { idx, leftbuy_cnt = 0, vip_limit = 0 } of there) {
    // Passed over here because `bargain` would refuse with 206 and break off the whole refresh.
    if (vip_limit > numberOf(player, 'Vip')) continue;
    for (let i = 0; i < leftbuy_cnt; i++) {
      const { brings, costs } = bargain(player, DAILY, idx, 1), { bought } = shelvesOf(player, DAILY);
      // Asked before each single purchase, so that running out of money ends this good without a
      // refusal and the next ticked one still gets its turn. With 3 left at 40 each and 100 in
      // hand, two are bought.
      if (!hasAll(player, costs)) break;
      spend(player, costs);
      bought[idx] = (bought[idx] ?? 0) + 1;
      brought.push(brings);
      cost.push(costs);
    }
  }
  const rinfo = sumOf(brought);
  if (rinfo.length) showRewards(player, rinfo);
  return { rinfo, cinfo: sumOf(cost) };
}

export default handlers({
  enters: tellRed,
  everyMinute: tellRed,
  // The red points are worked out when the returned function is called, not when the handler
  // itself is.
  regroups: (player) => () => tellRed(player),
  gains: (player, money) => Object.values(EARNED).includes(money) && tellRed(player),

  1228: (player) => ({ shop_nos: openShops(player) }),

  133(player, { shop_no }) {
    const page = pageTold(player, openShop(player, shop_no));
    // Has to come before `tellRed`, whose `hasNews` would otherwise still count the page that is
    // just being shown.
    shelvesOf(player, shop_no).seen = true;
    tellRed(player);
    return page;
  },

  134: (player, { shop_no }) => {
    const own = shelvesOf(player, openShop(player, shop_no));
    const { ConsumeRefreshItem, PriceItemNo, RefreshCnt, RefreshMaxCnt } = tables.ShopRefreshData[shop_no]!;
    const isFree = (pageTold(player, shop_no).free_refresh_cnt ?? 0) > 0;
    if (!isFree) {
      // A negative RefreshMaxCnt allows no paid refresh, 0 sets no bound, and a positive one is
      // the most for one round.
      if (RefreshMaxCnt < 0 || (RefreshMaxCnt > 0 && own.refreshed >= RefreshMaxCnt)) refuse(208);
      // The steps are keyed from 0, and the last one holds for all later refreshes: with 3 steps,
      // the sixth paid refresh finds `refreshed` at 5 and takes step 2.
      const { NeedRealYuanBao } = RefreshCnt[Math.min(own.refreshed, Object.keys(RefreshCnt).length - 1)]!;
      spend(player, priceOf(ConsumeRefreshItem, NeedRealYuanBao, PriceItemNo));
    }
    // Both counters go into the seed of `onShelf`, so raising one changes what stands there.
    // `buyTicked` comes after it in order to buy from the new goods.
    fillAnew(own, isFree ? 'free' : 'refreshed');
    const bought = shop_no === DAILY ? buyTicked(player) : {};
    tellRed(player);
    return { ...pageTold(player, shop_no), ...bought };
  },

  135: (player, { cnt, ...which }) => {
    const { shop_no, idx } = which;
    // Called for its refusal alone: the place must still hold the good that the client names, as a
    // refresh or a new round may have put another there.
    goodAt(player, { ...which, shop_no: openShop(player, shop_no) });
    const { brings, costs } = bargain(player, shop_no, idx, cnt), { bought } = shelvesOf(player, shop_no);
    spend(player, costs);
    bought[idx] = (bought[idx] ?? 0) + cnt;
    did(player, 'shop', cnt);
    player.push(24, { show_type: 0, rinfo: handOver(player, brings) });
    tellRed(player);
    return { shop_no, iinfo: goodsTold(player, shop_no, idx) };
  },

  744: (player, { item_no = 0, item_tag = '' }) => {
    const functions = openFunctions(player), isIt = (one: told.Goods) => (item_tag ? one.item_tag === item_tag : one.item_no === item_no);
    const canBeHad = (one: told.Goods) => isIt(one) && one.leftbuy_cnt !== 0 && !one.buy_condtips;
    const shops = openShops(player).filter((shop) => functions.includes(tables.ShopData[shop]!.ShopOpenId ?? 0));
    return { shop_nos: shops.filter((shop) => pageTold(player, shop).ilist!.some((one) => canBeHad(one as told.Goods))) };
  },

  2299: (player, { hero_no }) => {
    // 0 skips this check and takes the choice of a hero back.
    if (hero_no && !player.state.heroes.list.some(({ HeroNo }) => HeroNo === hero_no)) refuse(221);
    player.state.shopWishes.hero = hero_no;
    return { hero_no };
  },

  2436: (player, { shop_no, wish_grid_idx: idx }) => {
    const own = shelvesOf(player, openShop(player, shop_no));
    if (idx > 0 && !pageTold(player, shop_no).ilist!.some((one) => one.idx === idx)) refuse(203);
    // 0 changes nothing, and -1 gives the wish up. The shelf follows only when it is next filled,
    // because `onShelf` goes by `held`.
    if (idx) own.wish = idx === GIVE_UP ? 0 : idx;
    return { shop_no, wish_grid_idx: own.wish };
  },

  // Lists all goods of the daily shop and not just those on the shelf, so that one can be ticked
  // before it turns up.
  1565: (player) => ({
    goods: SHOPS[DAILY]!.goods.map((_, i) => goodsTold(player, DAILY, i + 1)),
    ticked: player.state.shopWishes.ticked, is_open: player.state.shopWishes.isOn ? 1 : 0,
  }),

  1566: (player, { is_open }) => {
    player.state.shopWishes.isOn = !!is_open;
    return { is_open };
  },

  1567: (player, { ticked = [] }) => {
    // Places count from 1, so 0 and numbers past the end find no good and drop out. In a shop of
    // five goods, [3, 3, 0, 6] becomes [3].
    player.state.shopWishes.ticked = [...new Set(ticked)].filter((idx) => SHOPS[DAILY]!.goods[idx - 1]);
    return { ticked: player.state.shopWishes.ticked };
  },
});
