import type { sent } from '../../build/types/messages';
import { dayAt } from '../../src/framework/util/seconds';
import { Calendar } from '../activity/calendar';
import { drawReward, handOver } from '../bag/rewards';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { gameDay, nextDay } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { counts, handlers, sells } from '../rules';
import { giveDiamonds } from '../shop/orders';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import { holdsCard } from './monthlyCards';
import { lookAtPass, passRecords } from './passInvest';
import { renewTasks, tasksOf, tellTasks } from './tasks';

type Kind = 4 | 5;

interface Invests {
  /** The month that all of it belongs to. */
  month: number;
  /** The day that counts as the first of each fund that was bought. */
  funds: Partial<Record<Kind, number>>;
  /** The gift for both, and the day on which its daily part was last taken. */
  giftTaken: boolean;
  dailyOn: number;
  /** Was the player told that there are funds? */
  told: boolean;
}

declare module '../slice' {
  interface State {
    invests: Invests;
  }
}

/** One that a prepared account holds has run for so many days when it first comes in. */
const NOT_BEGUN = -1;
const DAYS_BEFORE = 2;
const SUPER_CARD = 2;
const SEVEN_DAYS = 2;
const REACH = 8;
const REACH_RED = 11109;
const READY = 3;
const TAKEN = 1;
const OPENS_AT = 34;
/** Tells the client that the investments show, and which of them are new. */
const SHOWN = 11100;
const IS_NEW = '[1]';

const FUNDS = {
  4: { row: 1, tasks: 30, red: 11103 },
  5: { row: 2, tasks: 31, red: 11104 },
} as const;
const kinds = [4, 5] as const;
const chargeOf = (kind: Kind) => tables.FundMonthCnfData[FUNDS[kind].row]!.ChongZhiId;

/** All funds begin anew with each month of thirty days. */
export const fundMonths = new Calendar('funds', { month: 30 });

const fresh = (): Invests => ({ month: NOT_BEGUN, funds: {}, giftTaken: false, dailyOn: 0, told: false });

export const invests = slice('invests', fresh, { rich: () => ({ ...fresh(), funds: { 4: NOT_BEGUN } }) });

const hasBoth = ({ state: { invests } }: Player) => kinds.every((kind) => invests.funds[kind] !== undefined);

/** A new month: what the player had paid for and not taken comes by mail. */
function settle(player: Player): Invests {
  const { state: { invests: own }, world } = player, { round } = fundMonths.at(world);
  if (own.month === round) return own;
  if (own.month !== NOT_BEGUN) {
    const gift = hasBoth(player) && !own.giftTaken ? drawReward(tables.FundDabiaoData[1]!.RewardNo) : [];
    const bought = kinds.filter((kind) => own.funds[kind] !== undefined);
    const owed = [...bought.flatMap((kind) => renewTasks(player, FUNDS[kind].tasks)), ...gift];
    if (owed.length) sendLetter(player, '基金奖励补发', '本期基金已结束，这是您尚未领取的奖励，请查收。', owed);
    Object.assign(own, { funds: {}, giftTaken: false, dailyOn: 0 });
  }
  for (const kind of kinds) if (own.funds[kind] === NOT_BEGUN) own.funds[kind] = gameDay(world) - DAYS_BEFORE;
  own.month = round;
  return own;
}

/** The month's first day; its first hours still belong to the day before. */
const firstDay = ({ world }: Player) => Math.min(gameDay(world), dayAt(fundMonths.at(world).start));

function fundOf(player: Player, kind: Kind): sent.invest.Record {
  const isBought = settle(player).funds[kind] !== undefined, tasks = tasksOf(player, FUNDS[kind].tasks).tasks ?? [];
  const is_get = !isBought ? 0 : tasks.some(({ status }) => status === READY) ? 1 : tasks.every(({ status }) => status === TAKEN) ? 2 : 0;
  return {
    invest_type: kind, act_state: isBought ? 1 : 0, is_get, buy_card: holdsCard(player, SUPER_CARD) ? 2 : 1,
    buy_after_days: Math.min(gameDay(player.world) - firstDay(player) + 1, tasks.length),
  };
}

function reachOf(player: Player): sent.invest.Record {
  const { giftTaken, dailyOn } = settle(player), { world } = player, isBought = hasBoth(player);
  const state = (isTaken: boolean) => (!isBought ? 0 : isTaken ? 2 : 1);
  return {
    invest_type: REACH, act_state: isBought ? 1 : 0, is_get: state(giftTaken), is_get_common: state(dailyOn === gameDay(world)),
    left_time: `${fundMonths.at(world).end - world.now}`, actNo: 1,
  };
}

function recordOf(player: Player, type: number): sent.invest.Record | undefined {
  if (type === 4 || type === 5) return fundOf(player, type);
  // The seven days are still to come.
  return type === REACH ? reachOf(player) : type === SEVEN_DAYS ? { invest_type: type, act_state: 2 } : lookAtPass(player, type);
}

const tell = (player: Player, type: number) => player.push(4327, { record: recordOf(player, type)! });

function light(player: Player) {
  for (const kind of kinds) showRedTip(player, FUNDS[kind].red, fundOf(player, kind).is_get === 1);
  const { is_get, is_get_common } = reachOf(player);
  showRedTip(player, REACH_RED, is_get === 1 || is_get_common === 1);
}

/** From its level on the player hears that there are funds. */
function announce(player: Player) {
  const { invests } = player.state;
  if (invests.told || numberOf(player, 'Grade') < OPENS_AT) return;
  invests.told = true;
  for (const kind of kinds) player.push(564, { act_no: FUNDS[kind].red, isshow: 1, extend: IS_NEW });
}

/** Each day brings one reward; the next one says when it comes. */
const days = (kind: Kind) => (player: Player, { TaskLv }: { TaskLv: Record<number, { MaxProgress: number }> }) => {
  const first = settle(player).funds[kind], { world } = player, count = first === undefined ? 0 : gameDay(world) - first + 1;
  return { count, end: count && TaskLv[1]!.MaxProgress === count + 1 ? nextDay(world) : 0 };
};
export const goals = counts({ [FUNDS[4].tasks]: days(4), [FUNDS[5].tasks]: days(5) });

export const goods = sells(Object.fromEntries(kinds.map((kind) => [chargeOf(kind), {
  check(player: Player) {
    if (settle(player).funds[kind] !== undefined) refuse(202);
    if (!holdsCard(player, SUPER_CARD)) refuse(8100);
  },
  deliver(player: Player) {
    const { funds } = settle(player);
    if (funds[kind] !== undefined) return giveDiamonds(player, chargeOf(kind));
    funds[kind] = firstDay(player);
    tell(player, kind);
    tell(player, REACH);
    tellTasks(player, FUNDS[kind].tasks);
    light(player);
  },
}])));

function takeGift(player: Player, isDaily: boolean): sent.invest.S2c_Reach {
  const own = settle(player), { is_get, is_get_common } = reachOf(player), { RewardNo, DailyRewardNo } = tables.FundDabiaoData[1]!;
  if ((isDaily ? is_get_common : is_get) !== 1) refuse(8102);
  if (isDaily) own.dailyOn = gameDay(player.world);
  else own.giftTaken = true;
  const rinfo = handOver(player, drawReward(isDaily ? DailyRewardNo : RewardNo));
  light(player);
  return { record: reachOf(player), rinfo };
}

export default handlers({
  enters(player) {
    player.push(564, { act_no: SHOWN, isshow: 1 });
    announce(player);
    light(player);
  },

  everyMinute(player) {
    const { month } = player.state.invests;
    announce(player);
    light(player);
    if (month !== player.state.invests.month) for (const type of [...kinds, REACH]) tell(player, type);
  },

  claimed(player, type) {
    const kind = kinds.find((one) => FUNDS[one].tasks === type);
    if (!kind) return;
    tell(player, kind);
    light(player);
  },

  4325: (player) => ({ records: [...passRecords(player), ...[SEVEN_DAYS, ...kinds, REACH].map((type) => recordOf(player, type)!)] }),

  4326: (player, { invest_type }) => {
    const record = recordOf(player, invest_type);
    return record ? { record } : {};
  },

  4328: (player) => takeGift(player, false),
  4329: (player) => takeGift(player, true),
});
