/*
 * Manages the skins of heroes: owning, lending, wearing and selling them. The skins slice holds
 * what is owned and how the timed sales stand, while the skin worn is written on the heroes
 * themselves. Bought skins are handed out as items through showRewards; giveSkin makes a skin
 * permanent, and lendSkin adds time to one. Loans end in tidy, which runs at login, every minute,
 * by a timer for each loan, and before the handlers that show or change what is worn.
 */
import type { sent } from '../../build/types/messages';
import { DAY } from '../../src/framework/util/seconds';
import { Func } from '../../src/gate/Func';
import { AttrUtil } from '../../src/records/AttrUtil';
import { ServerRed } from '../../src/role/ServerRed';
import { ItemKind } from '../../src/records/itemKinds';
import { take } from '../bag/bag';
import { drawReward, type Reward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { setRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { dressFigure, undress } from '../role/looks';
import { gives, handlers, sells } from '../rules';
import { slice } from '../slice';
import { lifting } from './heroes';
import { lifts } from './lifts';

declare module '../slice' {
  interface State {
    skins: Skins;
  }
}

interface Skin {
  hero: number;
  fashion: number;
  /** When it goes back, in the server's seconds; 0 for one that stays. */
  end: number;
  /** The player has not looked at it yet. */
  isNew?: boolean;
}

export interface Skins {
  owned: Skin[];
  /** The sales that are made to him, by number. */
  offers: number[];
  /** When each of them ends. */
  sales: Record<number, number>;
  /** The sales whose diamonds are taken. */
  free: number[];
}

export const skins = slice('skins', () => ({ owned: [], offers: [1, 2], sales: {}, free: [] }), {
  rich: () => ({
    owned: [{ hero: 1001, fashion: 1, end: 0, isNew: true }, { hero: 1002, fashion: 1, end: 0 }], offers: [1, 2], sales: {}, free: [],
  }),
});

/** The red point of the sale, once after each login. */
const SALE_RED = 23201;
/** So long, in seconds, a card lends its skin. */
const LENT = 120;
/** What a skin is worth to whom it belongs already, in diamonds. */
const WORTH = 50;
const CELEBRATED = 6;
const SHOP_MONEY = 1;

/** Those that there are; they run from each login on. */
const offers = [
  { sell_no: 1, hero_no: 1001, fashion_no: 2, reward_no: 4001, chongzhi_id: 301, sort: 1, lasts: 300 },
  { sell_no: 2, hero_no: 1012, fashion_no: 1, reward_no: 4002, chongzhi_id: 302, sort: 2, lasts: 3 * DAY },
];

const find = ({ state }: Player, hero: number, fashion: number) =>
  state.skins.owned.find((one) => one.hero === hero && one.fashion === fashion);

const rowOf = (hero: number, fashion: number) => tables.FashionData[hero]?.[fashion];

/** Each skin of a hero lifts him, whichever he wears. */
export const dressed = lifts(({ state }, { HeroNo }) => {
  // Lent skins count like permanent ones until tidy removes them, so adding or removing one has to
  // happen inside lifting.
  const own = state.skins.owned.filter(({ hero }) => hero === HeroNo);
  return own.length ? { add: AttrUtil.combineAttrObjs(...own.map(({ fashion }) => rowOf(HeroNo, fashion)?.Attrs ?? {})) } : null;
});

/** All heroes of that number wear it. */
function wear(player: Player, hero: number, fashion: number) {
  const all = player.state.heroes.list.filter(({ HeroNo }) => HeroNo === hero);
  for (const one of all) one.FashionNo = fashion;
  player.push(1195, { iinfo: all.map(({ Id: id }) => ({ id, key: 'FashionNo', value: fashion })), sinfo: [] });
  dressFigure(player, hero, fashion);
}

/**
 * The first copy speaks for all, since wear gives each copy of a hero the same skin. 0 is his own
 * look, and also the answer if the player lacks the hero.
 */
const wornOf = ({ state }: Player, hero: number) => state.heroes.list.find(({ HeroNo }) => HeroNo === hero)?.FashionNo ?? 0;

/** Skins whose time is over go back, and whoever wears one looks like himself again. */
function tidy(player: Player) {
  const { skins } = player.state, { now } = player.world;
  // An end of 0 means for good and must be skipped, or permanent skins would count as long
  // expired.
  const over = skins.owned.filter(({ end }) => end && end <= now);
  if (!over.length) return;
  lifting(player, () => (skins.owned = skins.owned.filter((one) => !over.includes(one))));
  for (const { hero, fashion } of over) {
    // Someone who has changed to another skin in the meantime keeps it.
    if (wornOf(player, hero) === fashion) wear(player, hero, 0);
    undress(player, hero, fashion);
  }
}

/** A skin that is there for good now; who has it already gets diamonds. */
function giveSkin(player: Player, itemNo: number): void {
  const { FHeroNo: hero = 0, FashionNo: fashion = 0 } = tables.ItemData[itemNo]?.RelaKey ?? {};
  const own = find(player, hero, fashion);
  if (own && !own.end) return showRewards(player, [{ tagtype: 'realyuanbao', count: WORTH }], 0);
  // A lent skin turns permanent by losing its end. It was among the owned ones already, so the
  // attributes do not change and lifting is not needed.
  if (own) own.end = 0;
  else lifting(player, () => player.state.skins.owned.push({ hero, fashion, end: 0, isNew: true }));
  if (openFunctions(player).includes(Func.FASHION_BOOK)) setRedTip(player, ServerRed.FASHION_BOOK, true);
}

export const gifts = gives({ skin: giveSkin });

/** Cards lend a skin for a while, one after the other; answers what they are worth to its owner. */
export function lendSkin(player: Player, itemNo: number, count: number): Reward[] {
  const { HeroNo: hero, FashionNo: fashion } = tables.ItemData[itemNo]?.RelaKey?.UseSkinCar ?? refuse(213);
  // An expired loan has to go first. Otherwise the new time would be added to an end in the past,
  // and might be over already.
  tidy(player);
  const own = find(player, hero, fashion), { clock, now } = player.world;
  if (own && !own.end) return [{ tagtype: 'realyuanbao', count: count * WORTH }];
  // A running loan is extended from its end: with 60 seconds left, two cards make 300. A new one
  // starts from now and gets 240.
  const end = (own?.end ?? now) + count * LENT;
  if (own) own.end = end;
  else lifting(player, () => player.state.skins.owned.push({ hero, fashion, end }));
  // World time is in seconds, the timer in milliseconds. A timer from before an extension does no
  // harm, because tidy goes by the present end and finds nothing over.
  clock.after((end - now) * 1000, () => player.world.change(() => tidy(player)));
  return [];
}

/**
 * Searches the item table backwards for the item that stands for a skin. A skin in the shop
 * without such an item would fail here.
 */
const itemOf = (hero: number, fashion: number) =>
  Number(Object.entries(tables.ItemData).find(([, { Kind, RelaKey }]) =>
    Kind === ItemKind.FASHION && RelaKey?.FHeroNo === hero && RelaKey.FashionNo === fashion)![0]);

/** What the skin shop sells, with what comes free. */
function sellSkin(player: Player, id: number) {
  const { HeroNo, FashionNo, FreeRewardNo } = tables.SkinShopItems[id]!;
  const skin = { tagtype: 'item', no: itemOf(HeroNo, FashionNo), count: 1 };
  showRewards(player, [skin, ...(FreeRewardNo ? drawReward(FreeRewardNo) : [])], CELEBRATED);
}

const inShop = Object.entries(tables.SkinShopItems).map(([id, row]) => ({ id: Number(id), ...row }));

/**
 * A lent skin has an end other than 0 and so does not count, which lets its borrower still buy it.
 */
const isOwned = (player: Player, hero: number, fashion: number) => find(player, hero, fashion)?.end === 0;

export const goods = sells({
  ...Object.fromEntries(offers.map(({ sell_no, hero_no, fashion_no, chongzhi_id, reward_no }) => [chongzhi_id, {
    check(player: Player) {
      const { offers, sales } = player.state.skins;
      // Written as a negation so that a sale without an end refuses too: comparing undefined gives
      // false.
      if (!offers.includes(sell_no) || !(sales[sell_no]! > player.world.now)) refuse(3512);
      if (isOwned(player, hero_no, fashion_no)) refuse(3511);
    },
    deliver: (player: Player) => showRewards(player, drawReward(reward_no), CELEBRATED),
  }])),
  ...Object.fromEntries(inShop.flatMap(({ id, ChongZhiId, HeroNo, FashionNo }) => (ChongZhiId ? [[ChongZhiId, {
    check: (player: Player) => void (isOwned(player, HeroNo, FashionNo) && refuse(3511)),
    deliver(player: Player) {
      sellSkin(player, id);
      // Sent for purchases through ChongZhiId. Those for shop money get their answer from 1556.
      player.push(1558, { id });
    },
  }]] : []))),
});

function statesOf(player: Player, hero: number): sent.fashion.SkinState[] {
  const worn = wornOf(player, hero), { now } = player.world;
  return Object.keys(tables.FashionData[hero] ?? {}).map((no) => {
    const fashion_no = Number(no), own = find(player, hero, fashion_no);
    // 0 is not owned, 1 owned and 2 worn.
    const type = !own ? 0 : worn === fashion_no ? 2 : 1;
    // A skin for good reports -1, a lent one its remaining seconds, and one that is not owned 0.
    return { fashion_no, type, left_time: own ? (own.end ? own.end - now : -1) : 0 };
  });
}

export default handlers({
  enters(player) {
    tidy(player);
    // Each login starts the time of all sales anew, whatever was left of it.
    for (const { sell_no, lasts } of offers) player.state.skins.sales[sell_no] = player.world.now + lasts;
    if (player.state.skins.offers.length) setRedTip(player, SALE_RED, true);
  },

  everyMinute: tidy,

  3515: (player, { hero_no, look }) => {
    tidy(player);
    // Looking at a hero's skins clears their mark, so 3519 no longer lists them.
    if (look) for (const one of player.state.skins.owned) if (one.hero === hero_no) delete one.isNew;
    return { hero_no, finfo: statesOf(player, hero_no) };
  },

  3516: (player, { hero_no, fashion_no }) => {
    tidy(player);
    if (!player.state.heroes.list.some(({ HeroNo }) => HeroNo === hero_no)) refuse(221);
    // Number 0 takes the skin off and needs no ownership.
    if (fashion_no && !find(player, hero_no, fashion_no)) refuse(3510);
    wear(player, hero_no, fashion_no);
    return { hero_no, fashion_no };
  },

  3517: ({ state: { skins }, world }) => ({
    sinfo: offers
      .filter(({ sell_no }) => skins.offers.includes(sell_no))
      .map((offer) => ({
        ...offer, left_time: skins.sales[offer.sell_no]! - world.now, freeyb_type: skins.free.includes(offer.sell_no) ? 1 : 0,
      }))
      .filter(({ left_time }) => left_time > 0),
  }),

  3518: (player, { sell_no }) => {
    // The diamonds of a sale are given once while it runs. Its number stays in free when a login
    // restarts the sale, so they cannot be taken again.
    const { free, offers, sales } = player.state.skins;
    const { RewardNum: count } = tables.FashionShopData[sell_no] ?? refuse(3512);
    if (!offers.includes(sell_no) || !(sales[sell_no]! > player.world.now)) refuse(3512);
    if (free.includes(sell_no)) refuse(3513);
    free.push(sell_no);
    showRewards(player, [{ tagtype: 'realyuanbao', count }], 0);
    return { sell_no };
  },

  3519: ({ state }) => ({
    rinfo: state.skins.owned.filter(({ isNew }) => isNew).map(({ hero, fashion }) => ({ hero_no: hero, fashion_no: fashion })),
  }),

  1557: (player) => ({
    items: inShop.map(({ id, HeroNo, FashionNo }) => ({ id, owned: isOwned(player, HeroNo, FashionNo) ? 1 : 0 })),
  }),

  1556: (player, { id }) => {
    const { BuyType, VAmount = 0, HeroNo, FashionNo } = tables.SkinShopItems[id] ?? refuse(3512);
    // Rows with another BuyType are refused here; those with a ChongZhiId are sold through goods.
    if (BuyType !== SHOP_MONEY) refuse(3512);
    if (isOwned(player, HeroNo, FashionNo)) refuse(3511);
    // All refusals of this handler stand above, so an unsuitable purchase costs nothing.
    take(player, tables.SkinShopCnf.VItemNo, VAmount);
    sellSkin(player, id);
    return { id };
  },
});
