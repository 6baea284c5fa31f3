/*
 * Sells privileges that run for a time, and one weekly pack, keeping for each shop number how
 * often it was bought and when it ends. A purchase comes either as message 479, which takes
 * `RealYuanBao`, or through `goods`, which are registered by ChongZhiID; both check the limit from
 * `infoOf` and then meet in `buy`. That moves the end on, pays out a drawn reward and brings two
 * numbers of the player up to date. Those numbers are compared again on entering and every minute,
 * since an end can pass without a purchase.
 */
import type { sent } from '../../build/types/messages';
import { drawReward, payOut } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { nextWeek } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf, pay, setNumber } from '../role/role';
import { handlers, sells } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** By shop number: how often it was bought, and until when it lasts. */
    privileges: Record<number, { count: number; end: number }>;
  }
}

/** So many purchases make one last for ever. */
const PERMANENT = 12;
const FOR_EVER = 4_000_000_000;
/** No advantage but a pack, once a week. */
const PACK = 1;
/** Those that the tavern asks for, by the numbers of the player that say so. */
const KNOWN_AS = { PrivilegeHight: 5, PrivilegeLuxury: 6 } as const;

export const privileges = slice('privileges', () => ({}), {
  gods: () => {
    const lasting = Object.keys(tables.PrivilegeShopData).filter((id) => Number(id) !== PACK);
    return Object.fromEntries(lasting.map((id) => [id, { count: PERMANENT, end: FOR_EVER }]));
  },
});

export const privilegeEnd = ({ state }: Player, id: number) => state.privileges[id]?.end ?? 0;

/**
 * The limit is 1 or 0 for the pack and -1 or 0 for the rest, so 0 alone means that no more can be
 * bought. Both ways of buying rely on that.
 */
function infoOf({ state, world }: Player, shop_id: number): sent.privilege_shop.ShopInfo {
  const { count = 0, end = 0 } = state.privileges[shop_id] ?? {};
  if (shop_id === PACK) return { shop_id, buy_cnt: count, limit_cnt: end > world.now ? 0 : 1, end_time: end };
  return { shop_id, buy_cnt: count, limit_cnt: count < PERMANENT ? -1 : 0, end_time: end, permanent_cnt: PERMANENT };
}

function tellKnown(player: Player) {
  for (const [key, id] of Object.entries(KNOWN_AS)) {
    const holds = privilegeEnd(player, id) > player.world.now ? 1 : 0;
    // Written only on a change, so the call every minute sets nothing while all stays the same.
    if (numberOf(player, key) !== holds) setNumber(player, key, holds);
  }
}

/** One that still runs runs on. */
function buy(player: Player, id: number) {
  const { Time, RewardNo } = tables.PrivilegeShopData[id]!, { privileges } = player.state;
  // Time left is kept: at 1000, with a Time of 300, an end of 1500 becomes 1800, while an end of
  // 700 becomes 1300. The twelfth purchase sets `FOR_EVER` instead.
  const count = (privileges[id]?.count ?? 0) + 1, from = Math.max(player.world.now, privilegeEnd(player, id));
  privileges[id] = { count, end: id === PACK ? nextWeek(player.world) : count < PERMANENT ? from + Time : FOR_EVER };
  payOut(player, drawReward(RewardNo));
  tellKnown(player);
  return { shop_info: infoOf(player, id) };
}

const forMoney = Object.entries(tables.PrivilegeShopData).filter(([, { ChongZhiID }]) => ChongZhiID);

export const goods = sells(Object.fromEntries(forMoney.map(([id, { ChongZhiID }]) => {
  return [ChongZhiID!, {
    check: (player: Player) => void (infoOf(player, Number(id)).limit_cnt || refuse(202)),
    deliver: (player: Player) => player.push(530, buy(player, Number(id))),
  }];
})));

export default handlers({
  enters: tellKnown,
  everyMinute: tellKnown,

  478: (player) => ({ shop_info: Object.keys(tables.PrivilegeShopData).map((id) => infoOf(player, Number(id))) }),

  479: (player, { shop_id }) => {
    const { YuanBao } = tables.PrivilegeShopData[shop_id] ?? refuse(203);
    if (!YuanBao) refuse(203);
    if (infoOf(player, shop_id).limit_cnt === 0) refuse(202);
    pay(player, 'RealYuanBao', YuanBao);
    return buy(player, shop_id);
  },
});
