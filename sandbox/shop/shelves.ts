import type { sent, shop as told } from '../../build/types/messages';
import { ePriceToCurrencyType } from '../../src/role/ePriceToCurrencyType';
import { RoleHelper } from '../../src/role/RoleHelper';
import { Random } from '../../src/engine/core/random';
import { HOUR } from '../../src/framework/util/seconds';
import { StringUtils } from '../../src/framework/util/StringUtils';
import { addUp, type Reward } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { gameDay, gameWeek, nextDay, nextWeek } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { slice } from '../slice';
import { type Good, SHOPS } from './goods';

/** A shop as a player finds it. */
interface Shelves {
  /** The time for which it was filled, how often it was filled anew since, for money and for nothing. */
  round: number;
  refreshed: number;
  free: number;
  /** By good: how often it was bought. */
  bought: Record<number, number>;
  /** The good that stays through the next refreshes. */
  wish: number;
  /** The one that stayed when it was filled last: another wish changes nothing before the next time. */
  held?: number;
  /** Has the player looked at what there is now? */
  seen?: boolean;
}

declare module '../slice' {
  interface State {
    shops: Record<number, Shelves>;
  }
}

export const shops = slice('shops', () => ({}));

const DAILY = 1001;
const ARTS = 1010;
/** The daily shop is filled three times a day. */
const ROUND = 8 * HOUR;
const ITEM = 11;
/** These are never filled again, and these once a week. */
const FOR_EVER = [1016, 1017, 1018, 1019, 1020];
const WEEKLY = [1021, 1022, 1032];

const shopOf = (shop: number) => SHOPS[shop] ?? refuse(203);

function roundOf({ world }: Player, shop: number): { round: number; end: number } {
  if (FOR_EVER.includes(shop)) return { round: 1, end: 0 };
  if (WEEKLY.includes(shop)) return { round: gameWeek(world), end: nextWeek(world) };
  const end = nextDay(world), left = end - world.now;
  if (shop !== DAILY) return { round: gameDay(world), end };
  return { round: 3 * gameDay(world) - Math.ceil(left / ROUND), end: world.now + (left % ROUND || ROUND) };
}

/** As it is now: a new time brings new goods. */
export function shelvesOf(player: Player, shop: number): Shelves {
  const { shops } = player.state, { round } = roundOf(player, shop);
  const own = (shops[shop] ??= { round, refreshed: 0, free: 0, bought: {}, wish: 0 });
  if (own.round !== round) Object.assign(own, { round, refreshed: 0, free: 0, bought: {}, held: own.wish, seen: false });
  return own;
}

/** The goods that stand there, by their places in `SHOPS`: the fixed ones, what the player waited for, and others by chance. */
function onShelf(player: Player, shop: number): number[] {
  const { goods, places = goods.length } = shopOf(shop), { round, refreshed, free, held } = shelvesOf(player, shop);
  const all = goods.map((_, i) => i + 1), stays = all.filter((idx) => goods[idx - 1]!.isFixed || idx === held);
  const random = new Random(numberOf(player, 'Uid') + 7919 * shop + 104729 * round + 31 * (refreshed + free));
  const rest = all.filter((idx) => !stays.includes(idx));
  while (stays.length + rest.length > places) rest.splice(random.whole(0, rest.length - 1), 1);
  return [...stays, ...rest].sort((a, b) => a - b);
}

/** The arts that suit the hero whom the player has named. */
const isRecommended = (player: Player, no = 0) => {
  const { RecArray = [] } = tables.PotentialRec[player.state.shopWishes.hero] ?? {};
  return RecArray.some((best) => tables.ItemData[best]!.SubKind === tables.ItemData[no]?.SubKind);
};

export function goodsTold(player: Player, shop: number, idx: number): sent.shop.Goods {
  const { type: usual, reached, words = '', goods } = shopOf(shop), bought = shelvesOf(player, shop).bought[idx] ?? 0;
  const { no, tag, count, price, type = usual, costNo, left, discount, vip, needs = 0 } = goods[idx - 1]!;
  return {
    idx, item_cnt: count, price, price_type: type, leftbuy_cnt: left - bought, sort_no: idx,
    ...(no && { item_no: no }), ...(tag && { item_tag: tag }), ...(costNo && { price_itemNo: costNo }),
    ...(discount && { discount }), ...(vip && { vip_limit: vip }), ...(shop === ARTS && isRecommended(player, no) && { recommend: 1 }),
    ...(needs > (reached?.(player) ?? 0) && { buy_condtips: StringUtils.format(words, needs) }),
  };
}

export function pageTold(player: Player, shop_no: number): sent.shop.S2c_main_ui {
  const { refreshed, free, wish } = shelvesOf(player, shop_no), { end } = roundOf(player, shop_no);
  const { FreeRefreshLimit = 0 } = tables.ShopRefreshData[shop_no]!;
  return {
    shop_no, ilist: onShelf(player, shop_no).map((idx) => goodsTold(player, shop_no, idx)), refresh_cnt: refreshed,
    free_refresh_cnt: end ? FreeRefreshLimit - free : -1, free_refreshtime: Math.max(0, end - player.world.now), wish_grid_idx: wish,
    lock_hero_no: shop_no === ARTS ? player.state.shopWishes.hero : 0,
  };
}

/** What a price is, as things that are taken. */
export const priceOf = (type: number, count: number, costNo = 0): Reward[] => {
  if (!count) return [];
  if (type === ITEM) return [{ tagtype: 'item', no: costNo, count }];
  return [{ tagtype: RoleHelper.getMoneyAttrKey(ePriceToCurrencyType[type] ?? -1)?.toLowerCase() ?? refuse(203), count }];
};

/** The good that stands at that place, if it is the one that the player means. */
export function goodAt(player: Player, { shop_no, idx, item_no = 0, item_tag = '' }: Omit<told.C2s_buy, 'cnt'>): Good {
  const good = onShelf(player, shop_no).includes(idx) ? shopOf(shop_no).goods[idx - 1]! : refuse(203);
  return (good.no ?? 0) === item_no && (good.tag ?? '') === item_tag ? good : refuse(203);
}

/** What so many purchases bring and cost. Refuses where the player may not, or no longer. */
export function bargain(player: Player, shop: number, idx: number, times: number): { brings: Reward[]; costs: Reward[] } {
  const { type: usual } = shopOf(shop), { no, tag, count, price, type = usual, costNo, vip = 0 } = shopOf(shop).goods[idx - 1]!;
  const { leftbuy_cnt = 0, buy_condtips } = goodsTold(player, shop, idx);
  if (vip > numberOf(player, 'Vip')) refuse(206);
  if (buy_condtips) refuse(207);
  if (!(times > 0)) refuse(203);
  if (times > leftbuy_cnt) refuse(202);
  const brings = [{ tagtype: no ? 'item' : tag!, ...(no && { no }), count: count * times }];
  return { brings, costs: priceOf(type, price * times, costNo) };
}

/** Fills them anew. What the player waits for stays as it is. */
export function fillAnew(own: Shelves, by: 'refreshed' | 'free'): void {
  own[by]++;
  own.held = own.wish;
  own.bought = own.wish in own.bought ? { [own.wish]: own.bought[own.wish]! } : {};
}

export const sumOf = (lists: readonly (readonly Reward[])[]): Reward[] => addUp(lists.flat());
