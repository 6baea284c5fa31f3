/*
 * Runs the events that follow a merger of servers: a shop, an exchange, a daily sign-in and goals.
 * The world's calendar decides which merger runs and on which day, tabsOf turns that into the open
 * tabs, and mergedOf guards each event and gives the player fresh state when the merger is a new
 * one. Purchases and sign-ins change that state and set the red tips again. On entry and every
 * minute tellTabs first settles a merger that is over, then tells the client if the tabs or the
 * day have changed.
 */
import type { sent } from '../../build/types/messages';
import { DAY, dayAt, dayStart } from '../../src/framework/util/seconds';
import { ePriceToCurrencyType } from '../../src/role/ePriceToCurrencyType';
import { RoleHelper } from '../../src/role/RoleHelper';
import { Calendar } from '../activity/calendar';
import { addUp, drawReward, payOut, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { dayOf } from '../login/calendar';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { ofToday } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers, type Sale, sells } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import type { World } from '../World';
import { type Deeds, deedsOf, isGoalReady, owedGoals } from './mergedGoals';

declare module '../slice' {
  interface State {
    merged: Merged;
  }
}

/** What the player has done since servers were merged. */
interface Merged {
  /** Which merger it belongs to. */
  round: number;
  /** The packs that he has bought on that day, and what he has exchanged in all. */
  day: number;
  /**
   * Counts by row id of MergeGoodsData; swaps uses the same ids but is not part of what is passed
   * to ofToday as daily.
   */
  packs: Record<number, number>;
  swaps: Record<number, number>;
  /**
   * The numbers of the days signed, from 1 on, whether on the day itself or paid for later.
   */
  signed: number[];
  /** What he had done before. */
  before: Deeds;
  /** How often he has claimed or bought a goal. */
  goals: Record<number, number>;
  boxes: number[];
}

/**
 * Both marks are negative, so they can't be taken for a round of the calendar, and settle passes
 * over them.
 */
const NONE = -1;
/** The servers of a prepared account are merged two days before it first comes in. */
const SOON = -2;
/**
 * The length of a merger in days; the servers stay apart for the other 48 days of the eight weeks.
 */
const DAYS = 8;

const begin = (round: number): Merged => ({
  round, day: 0, packs: {}, swaps: {}, signed: [], before: { done: {}, won: {} }, goals: {}, boxes: [],
});

export const merged = slice('merged', () => begin(NONE), { merged: () => begin(SOON) });

/** The servers are merged now and then. */
export const mergers = new Calendar('merge', { apart: 8 * 7 - DAYS, merged: DAYS });

const [SHOP, EXCHANGE, SIGNIN, GOALS] = [2012, 2014, 2055, 2063] as const;
/** The events by their tabs, and how many days each one lasts. */
const TABS = [{ type: SHOP, days: 7 }, { type: EXCHANGE, days: DAYS }, { type: SIGNIN, days: DAYS }, { type: GOALS, days: DAYS }];
const REDS = { [SHOP]: 30501, [EXCHANGE]: 30502, [SIGNIN]: 30503, [GOALS]: 30504 };

const views: sent.mergeactivity.ViewCfg[] = [
  { type: SHOP, bg: 'ground_merge_shop', banner: 'words_merge_shop', help_id: 227 },
  { type: EXCHANGE, bg: 'ground_merge_exchange', banner: 'words_merge_exchange', help_id: 226 },
  { type: SIGNIN, bg: 'ground_merge_signin', banner: 'words_merge_signin', help_id: 225 },
  { type: GOALS, bg: 'ground_merge_goals', banner: 'words_merge_goals', help_id: 224 },
];
/**
 * Shop and exchange share one entry, which therefore has skin 2 and two red tips; the others have
 * skin 1.
 */
const entries: sent.mergeactivity.Entry[] = ([[GOALS], [SIGNIN], [SHOP, EXCHANGE]] as const).map((types) => (
  { skin: types.length, types: [...types], reds: types.map((type) => ({ nos: [REDS[type]] })) }
));

/** What one missed day of the sign-in costs. */
const FILL: Reward[] = [{ tagtype: 'realyuanbao', count: 50 }];
const Sign = { MISSED: -1, AHEAD: 0, READY: 1, TAKEN: 2 } as const;

/** The merger that runs, and its day from 1 on. */
function mergerOf(world: World) {
  const { name, round, start, end } = mergers.at(world);
  // Both the first and the current moment are turned into days, so the day number changes with the
  // calendar day and not 24 hours after the start.
  return name === 'merged' ? { round, end, day: dayOf(world) - dayAt(start) + 1 } : undefined;
}

function tabsOf(world: World): sent.mergeactivity.S2c_tab_list {
  const { round = 0, end = 0 } = mergerOf(world) ?? {};
  // A shorter event ends earlier by the difference: the shop with 7 of 8 days closes one day
  // before the rest. The number is given before the filter, so the other tabs keep theirs when the
  // shop is gone. With no merger the end is 0 and no tab passes.
  const tabs = TABS.map(({ type, days }, i) => ({ tab_no: i + 1, type, end_time: end - (DAYS - days) * DAY }));
  return { act_no: round + 1, tabs: tabs.filter(({ end_time }) => end_time > world.now) };
}

/** What belongs to this merger; refuses where that event does not run. */
export function mergedOf(player: Player, type: number, place?: { act_no: number; tab_no: number }) {
  const { world, state } = player, now = mergerOf(world);
  const { act_no, tabs = [] } = tabsOf(world), tab = tabs.find((one) => one.type === type);
  // A request names the act and tab that the client shows; if either no longer matches, it is
  // refused and not applied to another merger.
  if (!now || !tab || (place && (place.act_no !== act_no || place.tab_no !== tab.tab_no))) return refuse(8201);
  // The first access in a new merger replaces the whole state and records what had been done until
  // then.
  if (state.merged.round !== now.round) state.merged = { ...begin(now.round), before: deedsOf(player) };
  return { own: ofToday(state.merged, world, { packs: {} }), day: now.day, left: tab.end_time - world.now };
}

/** The key of a money, as shops count them. */
const keyOf = (priceType: number) => RoleHelper.getMoneyAttrKey(ePriceToCurrencyType[priceType]!)!.toLowerCase();

const goodsOf = (type: number) =>
  Object.entries(tables.MergeGoodsData).map(([id, row]) => ({ id: Number(id), row })).filter(({ row }) => row.Type === type);

function shopOf(player: Player): sent.mergeactivity.S2c_shop_ui {
  const { own, left } = mergedOf(player, SHOP);
  // Fields that a row lacks go out as an empty title or 0.
  const iinfo = goodsOf(SHOP).map(({ id, row: { Title = '', RewardNo, Limit, PriceType = 0, Price = 0, PayId = 0, Sort } }) => ({
    id, title: Title, rinfo: drawReward(RewardNo), limit: Limit, buy_num: own.packs[id] ?? 0, price_type: PriceType, price: Price,
    chongzhi_id: PayId, sort_no: Sort,
  }));
  return { act_lefttime: left, iinfo };
}

function exchangeOf(player: Player): sent.mergeactivity.S2c_collect_ui {
  const { own, left } = mergedOf(player, EXCHANGE);
  const list = goodsOf(EXCHANGE).map(({ id, row: { RewardNo, Limit, Price = 0, Sort } }) => (
    { id, itemIdx: Sort, rinfo: drawReward(RewardNo), price: Price, limit: Limit, buy_num: own.swaps[id] ?? 0 }
  ));
  return { act_lefttime: left, coin: numberOf(player, 'UnionCoin'), list };
}

const daysOf = ({ signed }: Merged, today: number): sent.mergeactivity.SignDay[] =>
  Object.keys(tables.MergeSignData).map(Number).map((day_no) => ({
    day_no, status: signed.includes(day_no) ? Sign.TAKEN : day_no < today ? Sign.MISSED : day_no === today ? Sign.READY : Sign.AHEAD,
  }));

/** The player gets what these days bring. */
function sign(player: Player, own: Merged, days: readonly number[]) {
  own.signed.push(...days);
  showRewards(player, days.flatMap((day) => drawReward(tables.MergeSignData[day]!.RewardNo)));
}

/** Does something wait there? */
const waits: Record<keyof typeof REDS, (player: Player) => boolean> = {
  // Of the shop only the pack with the charge id FREE lights the tip, as long as its limit is not
  // reached.
  [SHOP]: (player) => shopOf(player).iinfo!.some(({ chongzhi_id, buy_num, limit }) => chongzhi_id === FREE && buy_num < limit),
  [EXCHANGE](player) {
    const { coin, list } = exchangeOf(player);
    // Lights only for something the player can pay for with the coins he has now.
    return list!.some(({ price, buy_num, limit }) => price <= coin && buy_num < limit);
  },
  [SIGNIN](player) {
    const { own, day } = mergedOf(player, SIGNIN);
    return daysOf(own, day).some(({ status }) => status === Sign.READY);
  },
  [GOALS]: isGoalReady,
};

export function lightMerged(player: Player): void {
  const { tabs = [] } = tabsOf(player.world);
  for (const [type, no] of Object.entries(REDS)) {
    // The tab is looked for first, because the checks for shop, exchange and sign-in go through
    // mergedOf, which refuses when the event does not run.
    const isOn = tabs.some((tab) => tab.type === Number(type)) && waits[Number(type) as keyof typeof REDS](player);
    showRedTip(player, no, isOn);
  }
}

/**
 * The last list sent to each player, as text. It lives in memory only and lets go of players that
 * are no longer used.
 */
const told = new WeakMap<Player, string>();

/** The events are over: what the player had reached and not taken comes by mail. */
function settle(player: Player) {
  const { state, world } = player, { round } = state.merged;
  if (round < 0 || round === mergerOf(world)?.round) return;
  // Must come before the reset, which wipes the goal counts and the record of earlier deeds.
  const owed = owedGoals(player);
  state.merged = begin(NONE);
  if (owed.length) sendLetter(player, '七日目标奖励补发', '合服庆典已经结束，这是您达成却未领取的奖励，请查收。', addUp(owed));
}

/** Tells which events run when that has changed, and when another of their days begins. */
function tellTabs(player: Player): void {
  settle(player);
  // The day is part of the comparison, so the list goes out again on a new day even if its tabs
  // are the same.
  const list = tabsOf(player.world), now = JSON.stringify([list, mergerOf(player.world)?.day]);
  if (told.get(player) !== now) player.push(2005, list);
  told.set(player, now);
  lightMerged(player);
}

/** A pack for real money. */
const pack = (id: number): Sale => ({
  check(player) {
    if ((mergedOf(player, SHOP).own.packs[id] ?? 0) >= tables.MergeGoodsData[id]!.Limit) refuse(202);
  },
  // Does not go through mergedOf, so a pack is still paid out if the shop has closed since the
  // check. The shop view is pushed only while its tab is open, since shopOf would refuse
  // otherwise.
  deliver(player) {
    const { packs } = ofToday(player.state.merged, player.world, { packs: {} });
    packs[id] = (packs[id] ?? 0) + 1;
    payOut(player, drawReward(tables.MergeGoodsData[id]!.RewardNo));
    if (tabsOf(player.world).tabs!.some(({ type }) => type === SHOP)) player.push(2012, shopOf(player));
    lightMerged(player);
  },
});

const FREE = 1601;
/**
 * Maps charge ids to rows of MergeGoodsData: 1601 delivers row 1, 1602 row 4 and 1603 row 5.
 */
export const packs = sells({ [FREE]: pack(1), 1602: pack(4), 1603: pack(5) });

export default handlers({
  enters(player) {
    const { world, state } = player;
    if (state.merged.round === SOON) {
      if (!mergerOf(world)) {
        mergers.jump(world, 'merged');
        // The end is set to the start of the day six days from now. Counted back over eight days,
        // the merger began two days ago and today is its day 3.
        mergers.endIn(world, dayStart(dayOf(world) - 2 + DAYS) - world.now);
      }
      // Day 1 counts as signed, so on day 3 the player sees one day taken, one missed and one
      // ready.
      state.merged = { ...begin(mergerOf(world)!.round), before: deedsOf(player), signed: [1] };
    }
    // Forgets what was sent before, so each entry gets the list anew.
    told.delete(player);
    tellTabs(player);
  },

  /** A change within the next minute comes in time. */
  everyMinute(player) {
    tellTabs(player);
    // Without tabs Math.min gives Infinity, and no timer is set.
    const { world } = player, wait = Math.min(...tabsOf(world).tabs!.map(({ end_time }) => end_time)) - world.now;
    // The wait is in seconds and the timer takes milliseconds: a tab that ends in 20 seconds is
    // dropped after 20000, not at the next minute.
    if (wait < 60) world.clock.after(wait * 1000, () => world.change(() => tellTabs(player)));
  },

  2006: () => ({ views }),
  2007: () => ({ entries }),

  2010(player, place) {
    mergedOf(player, SHOP, place);
    return shopOf(player);
  },

  2011(player, { id, ...place }) {
    const { own } = mergedOf(player, SHOP, place), row = tables.MergeGoodsData[id] ?? refuse(203);
    const { Type, RewardNo, Limit, PriceType, Price = 0 } = row;
    // Rows of the exchange and rows without a money type can't be bought by this request.
    if (Type !== SHOP || !PriceType) refuse(203);
    if ((own.packs[id] ?? 0) >= Limit) refuse(202);
    spend(player, [{ tagtype: keyOf(PriceType), count: Price }]);
    // Counted only after spend has returned, so a refusal there leaves the limit untouched.
    own.packs[id] = (own.packs[id] ?? 0) + 1;
    showRewards(player, drawReward(RewardNo));
    lightMerged(player);
    return shopOf(player);
  },

  2021(player, place) {
    mergedOf(player, EXCHANGE, place);
    return exchangeOf(player);
  },

  2022(player, { id, cnt, ...place }) {
    const { own } = mergedOf(player, EXCHANGE, place), { Type, RewardNo, Limit, Price = 0 } = tables.MergeGoodsData[id] ?? refuse(203);
    // A count below 1 has to stop here, as it would make the price zero or negative.
    if (Type !== EXCHANGE || cnt < 1) refuse(203);
    // The limit holds for the whole merger: with a limit of 5 and 3 exchanged, 2 more pass and 3
    // are refused.
    const all = (own.swaps[id] ?? 0) + cnt;
    if (all > Limit) refuse(202);
    spend(player, [{ tagtype: 'unioncoin', count: Price * cnt }]);
    own.swaps[id] = all;
    // The reward is drawn once and multiplied, so 3 exchanges of 10 pieces give 30.
    showRewards(player, drawReward(RewardNo).map((reward) => ({ ...reward, count: reward.count * cnt })));
    lightMerged(player);
    return exchangeOf(player);
  },

  2024(player, place) {
    const { own, day, left } = mergedOf(player, SIGNIN, place);
    const rinfo = Object.values(tables.MergeSignData).map(({ RewardNo }) => ({ dinfo: drawReward(RewardNo) }));
    return { act_lefttime: left, day_no: day, rinfo, signList: daysOf(own, day), cinfo: FILL };
  },

  2025(player, { day_no = 0, ...place }) {
    const { own, day } = mergedOf(player, SIGNIN, place);
    // Only today can be ready, so this finds one day or none; day_no 0 or left out means whichever
    // is ready.
    const ready = daysOf(own, day).filter((one) => one.status === Sign.READY && (!day_no || one.day_no === day_no));
    if (!ready.length) refuse(8203);
    sign(player, own, ready.map((one) => one.day_no));
    lightMerged(player);
    return { signList: daysOf(own, day) };
  },

  2026(player, { day_no, ...place }) {
    const { own, day } = mergedOf(player, SIGNIN, place);
    // Only a missed day can be bought: today, days ahead and signed days are refused before
    // anything is spent.
    if (daysOf(own, day).find((one) => one.day_no === day_no)?.status !== Sign.MISSED) refuse(8203);
    spend(player, FILL);
    sign(player, own, [day_no]);
    // The red tip is not set again, because it depends on today's sign-in and not on missed days.
    return { signList: daysOf(own, day) };
  },
});
