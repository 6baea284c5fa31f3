/*
 * Sells gift packs by day, week, month and for material, counts how often each was bought and
 * rewards days on which the paid packs of the day were all bought. Packs with a `ChongZhiId` are
 * entered as rules in `goods`, which the orders call to check and deliver; the others are claimed
 * with 376. Both ways end in `count`, which writes the purchase down, looks whether the day is
 * full and renews the red points.
 */
import type { sent } from '../../build/types/messages';
import type { GiftPackageShop } from '../../build/types/tables';
import { drawReward, payOut, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { serverDay } from '../login/calendar';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { gameDay, nextDay, nextMonth, nextWeek } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers, sells } from '../rules';
import { slice } from '../slice';
import type { World } from '../World';

declare module '../slice' {
  interface State {
    packs: {
      /** How often each pack was bought, and until when that counts; 0 for ever. */
      bought: Record<number, { times: number; until: number }>;
      /** On how many days all packs of the day were bought, and which was the last. */
      fullDays: number;
      lastFull: number;
      /**
       * The game day on which the free reward of 2699 was last taken.
       */
      freeOn: number;
    };
  }
}

export const packs = slice('packs', () => ({ bought: {}, fullDays: 0, lastFull: 0, freeOn: 0 }), {
  rich: () => ({ bought: {}, fullDays: 3, lastFull: 0, freeOn: 0 }),
});

const Kind = { WEEK: 2, MONTH: 3, DAY: 4, MATERIAL: 5 } as const;
/**
 * An end of 0 means that the count doesn't lapse; `boughtOf` relies on this.
 */
const never = () => 0;
/** When the packs of a kind begin anew, and those for material by their own column. */
const ends: Readonly<Record<number, (world: World) => number>> = { [Kind.WEEK]: nextWeek, [Kind.MONTH]: nextMonth, [Kind.DAY]: nextDay };
/**
 * The place in the list is the `MaterialLimitType`: 0 without end, 1 day, 2 week, 3 month.
 */
const materialEnds = [never, nextDay, nextWeek, nextMonth] as const;

/** The red points of the free packs, by kind, and of what everybody gets each day. */
const FREE_PACKS = { [Kind.DAY]: 20701, [Kind.WEEK]: 19002, [Kind.MONTH]: 19003 };
const TODAY = 20706;

const all = Object.entries(tables.GiftPackageShop).map(([id, row]) => [Number(id), row] as const);
const ofKind = (kind: number) => all.filter(([, { Kind }]) => Kind === kind);
/**
 * A `ChongZhiId` alone doesn't make a pack a paid one; there must be a price behind it.
 */
const isPaid = ({ ChongZhiId = 0 }: GiftPackageShop) => !!tables.RechargeAmountData[tables.PayData[ChongZhiId]?.RechargeId ?? 0]?.Rmb;
const isLimited = ({ Kind: kind, MaterialLimitType }: GiftPackageShop) => kind !== Kind.MATERIAL || !!MaterialLimitType;
const paidToday = () => ofKind(Kind.DAY).filter(([, row]) => isPaid(row));

function boughtOf({ state, world }: Player, id: number): number {
  const { times = 0, until = 0 } = state.packs.bought[id] ?? {};
  // Lapsed entries stay in the state and just read as 0, so ask here and not in `bought` itself.
  return until && until <= world.now ? 0 : times;
}

const isSoldOut = (player: Player, id: number, row: GiftPackageShop) => isLimited(row) && boughtOf(player, id) >= row.Limit;

function check(player: Player, id: number, row: GiftPackageShop) {
  if (isSoldOut(player, id, row)) refuse(202);
  if ((row.VipLimit ?? 0) > numberOf(player, 'Vip')) refuse(8050);
}

/** Counts a purchase, and answers what the client is told of it. */
function count(player: Player, id: number, { Kind: kind, MaterialLimitType = 0 }: GiftPackageShop): sent.giftpackage.S2c_package_Buy {
  const { state: { packs }, world } = player, endOf = ends[kind] ?? materialEnds[MaterialLimitType]!;
  // The old count is read through `boughtOf` before it is replaced: 3 purchases from a lapsed week
  // become 1, not 4.
  packs.bought[id] = { times: boughtOf(player, id) + 1, until: endOf(world) };
  const today = gameDay(world);
  // Must follow the entry above, so that the purchase which completes the set counts as well.
  // `lastFull` keeps further purchases on the same day from adding another full day.
  if (packs.lastFull !== today && paidToday().every(([id]) => boughtOf(player, id))) {
    packs.lastFull = today;
    packs.fullDays++;
  }
  light(player);
  return { id, bought: boughtOf(player, id), day: packs.fullDays };
}

function light(player: Player) {
  for (const [kind, no] of Object.entries(FREE_PACKS)) {
    // Lit while at least one pack without a price can still be had in its period.
    showRedTip(player, no, ofKind(Number(kind)).some(([id, row]) => !isPaid(row) && !isSoldOut(player, id, row)));
  }
  showRedTip(player, TODAY, player.state.packs.freeOn !== gameDay(player.world));
}

/** What the packs of the day bring to whoever buys all of them. */
function dayReward(world: World): number {
  const rows = Object.values(tables.GiftPackageDailyRew), day = serverDay(world);
  // Both ends of a range belong to it. A day outside all ranges gets the last row.
  return (rows.find(({ Start, End }) => Start <= day && day <= End) ?? rows.at(-1)!).Reward;
}

export const goods = sells({
  ...Object.fromEntries(all.flatMap(([id, row]) => (row.ChongZhiId ? [[row.ChongZhiId, {
    check: (player: Player) => check(player, id, row),
    // The limit isn't asked again here: an order that passed `check` is delivered even if the pack
    // has sold out since.
    deliver: (player: Player) => {
      payOut(player, drawReward(row.RewardNo));
      player.push(605, count(player, id, row));
    },
  }] as const] : []))),
  [tables.GiftPackageOneKeyConf[Kind.DAY]!.ChongZhiId]: {
    // The bundle brings all paid packs of the day, so one that is sold out is enough to refuse it.
    check: (player) => void (paidToday().some(([id, row]) => isSoldOut(player, id, row)) && refuse(8051)),
    deliver: (player) => {
      payOut(player, paidToday().flatMap(([, { RewardNo }]) => drawReward(RewardNo)));
      // The packs are counted one by one, just as if bought singly, and the last of them makes the
      // day full.
      for (const [id, row] of paidToday()) player.push(605, count(player, id, row));
    },
  },
});

export default handlers({
  enters: light,
  everyMinute: light,

  377: (player, { kind }) => ({
    package: ofKind(kind).map(([id]) => ({ id, bought: boughtOf(player, id) })),
    day: player.state.packs.fullDays,
    time: (ends[kind] ?? never)(player.world),
  }),

  606: (player, { id }) => ({ id, bought: boughtOf(player, id) }),

  634: (player) => {
    // A refusal is thrown from within `check`, so getting past this line means that the bundle can
    // be bought.
    player.world.rules.goods[tables.GiftPackageOneKeyConf[Kind.DAY]!.ChongZhiId]!.check!(player, '');
    return { can_buy: 1 };
  },

  /** Only packs that no money is taken for. */
  376: (player, { id }) => {
    const row = tables.GiftPackageShop[id];
    // Whatever has a `ChongZhiId` goes through the rules in `goods`, even where its price is
    // nothing.
    if (!row || row.ChongZhiId) refuse(203);
    check(player, id, row);
    showRewards(player, drawReward(row.RewardNo));
    return count(player, id, row);
  },

  1122: (player) => {
    const { packs } = player.state, { Day } = tables.GiftPackageGlobConf, times = Math.floor(packs.fullDays / Day);
    if (!times) refuse(8052);
    // Full days beyond the last whole set are kept: if `Day` were 7, 16 full days would bring the
    // reward twice and leave 2.
    packs.fullDays %= Day;
    showRewards(player, drawReward(dayReward(player.world)).map((reward) => ({ ...reward, count: reward.count * times })));
    return { day: packs.fullDays };
  },

  2699: (player) => {
    const today = gameDay(player.world);
    if (player.state.packs.freeOn === today) refuse(8053);
    // Set before `light` runs, which compares it with today to put out the red point.
    player.state.packs.freeOn = today;
    showRewards(player, drawReward(tables.GiftPackageGlobConf.FreeReward));
    light(player);
    return { is_free_reward: 1 };
  },
});
