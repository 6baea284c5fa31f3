/*
 * Runs one order at a time out of three kinds that follow each other, with points for daily visits
 * and victories and rewards by level. running reads from the calendar which order is on; settle
 * brings the player's record up to it and adds today's points, so told, light and the paying
 * handlers call it first. waiting finds the rewards that are due, for the red tip, the mail and
 * the handlers alike, and marks them on request. Levels aren't stored: levelOf works them out from
 * the points each time.
 */
import type { sent } from '../../build/types/messages';
import { priceOfLevels } from '../../src/ui/order/orderPrice';
import { Calendar } from '../activity/calendar';
import { drawReward, handOver, payOut, type Reward } from '../bag/rewards';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { ofToday } from '../pve/days';
import { refuse } from '../Refusal';
import { pay } from '../role/role';
import { handlers, sells } from '../rules';
import { giveDiamonds } from '../shop/orders';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import { doneToday } from './tasks';

interface Order {
  /** The one that it belongs to, of all that there have ever been. */
  no: number;
  points: number;
  isHigh: boolean;
  /** The levels whose rewards are taken. */
  low: number[];
  high: number[];
  /** What this day has brought already. */
  day: number;
  earned: number;
}

declare module '../slice' {
  interface State {
    starOrder: Order;
  }
}

/** One order runs, and then the next. */
export const orderMonths = new Calendar('orders', { holy: 30, demon: 30, spirit: 30 });
const TYPES = { holy: 1, demon: 2, spirit: 3 } as const;
const RED = 23301;
const NOT_BEGUN = -1;
/** A hundred points a day: for coming, and for the first ten victories. */
const COMING = 40;
const VICTORY = 6;
const VICTORIES = 10;

/** Orders are counted through all rounds. */
const typeOf = (no: number) => ((no - 1) % 3) + 1;

const fresh = (no: number): Order => ({ no, points: 0, isHigh: false, low: [], high: [], day: 0, earned: 0 });

/**
 * The 430 points survive the first settle, which only fills in the number of an order that has not
 * begun.
 */
export const starOrder = slice('starOrder', () => fresh(NOT_BEGUN), { rich: () => ({ ...fresh(NOT_BEGUN), points: 430 }) });

const running = ({ world }: Player) => {
  const { name, round, end } = orderMonths.at(world), type = TYPES[name];
  // In round 2 the demon order gets 2 * 3 + 2 = 8. From that, typeOf gives 2 again, and 8 / 3
  // rounded up gives 3, the same as rounds.
  return { type, end, rounds: round + 1, no: round * 3 + type };
};

/** The level that so many points make, and what is left of them. */
function levelOf(type: number, points: number): { lv: number; exp: number } {
  const levels = tables.SoulwarUpgrade[type]!;
  let lv = 0, exp = points;
  // levels[lv] holds what it costs to go from lv to lv + 1. At 100 each, 250 points give lv 2 and
  // exp 50. Past the last step the loop ends and the rest is reported as 0.
  while (levels[lv] && exp >= levels[lv]!.MaxExp) exp -= levels[lv++]!.MaxExp;
  return { lv, exp: levels[lv] ? exp : 0 };
}

/** What is reached and not taken. `take` marks it as taken. */
function waiting({ no, points, isHigh, low, high }: Order, take = false, only = 0): Reward[] {
  const type = typeOf(no), { lv } = levelOf(type, points), rounds = tables.SoulwarGrade[type]!;
  // The round comes from the order's own number, not from the calendar, so an order that is over
  // still pays by its own round. A round without a row uses the last one.
  const { Grade } = rounds[Math.ceil(no / 3)] ?? Object.values(rounds).at(-1)!;
  const reached = Object.keys(Grade).map(Number).filter((grade) => grade <= lv && (!only || grade === only));
  // The high side joins only once it is bought. These are the order's own lists, so the push below
  // changes the order itself.
  const sides = [[low, 'ComRewardNo'], ...(isHigh ? [[high, 'HighRewardNo'] as const] : [])] as const;
  return sides.flatMap(([taken, column]) => reached.filter((grade) => !taken.includes(grade)).flatMap((grade) => {
    if (take) taken.push(grade);
    return drawReward(Grade[grade]![column]);
  }));
}

/** Counts what the day has brought. When an order is over, what waited comes by mail. */
function settle(player: Player): Order {
  const { state, world } = player, { no } = running(player);
  let own = state.starOrder;
  if (own.no === NOT_BEGUN) own.no = no;
  if (own.no !== no) {
    const owed = waiting(own);
    if (owed.length) sendLetter(player, '战令奖励补发', '本期战令已结束，这是您尚未领取的奖励，请查收。', owed);
    // A new object takes the place of the old one, so an Order fetched before settle may be out of
    // date after it.
    own = state.starOrder = fresh(no);
  }
  const now = COMING + VICTORY * Math.min(VICTORIES, doneToday(player, 'win'));
  const { earned } = ofToday(own, world, { earned: 0 });
  // Only the difference is added, so settling again without new victories changes nothing: 4
  // victories make 40 + 24 = 64, and if 40 were counted before, 24 points come on top.
  if (now > earned) Object.assign(own, { points: own.points + now - earned, earned: now });
  return own;
}

function told(player: Player, act_type: number): sent.soulwar.S2c_RewardUi {
  const { type, rounds } = running(player);
  if (type !== act_type) refuse(8101);
  const { points, isHigh: is_high, low, high } = settle(player);
  return { act_type, rounds, ...levelOf(type, points), is_high, low, high };
}

function light(player: Player) {
  showRedTip(player, RED, waiting(settle(player)).length > 0);
}

export const goods = sells(Object.fromEntries(Object.entries(tables.SoulwarBase).map(([key, { ChongZhiId, UpGrade, BuyRewardNo }]) => {
  const order = Number(key);
  return [ChongZhiId, {
    check(player: Player) {
      if (running(player).type !== order) refuse(8101);
      if (settle(player).isHigh) refuse(202);
    },
    deliver(player: Player) {
      const own = settle(player);
      // check ran in an earlier call, and the order may have ended or been raised since. The buyer
      // then gets diamonds instead of a refusal.
      if (running(player).type !== order || own.isHigh) return giveDiamonds(player, ChongZhiId);
      const { lv, exp } = levelOf(order, own.points);
      own.isHigh = true;
      own.points += priceOfLevels(tables.SoulwarUpgrade[order]!, lv, exp, UpGrade).points;
      payOut(player, drawReward(BuyRewardNo));
      player.push(1305, told(player, order));
      light(player);
    },
  }];
})));

export default handlers({
  enters: light,

  everyMinute(player) {
    // Read before light, which settles and may put a new order in place. The second reading below
    // is compared with these values to decide what is pushed.
    const { points, no } = player.state.starOrder;
    light(player);
    const { type, end } = running(player), { starOrder } = player.state;
    if (starOrder.no !== no) player.push(1304, { act_type: type, is_open: true, end_time: end });
    if (starOrder.points !== points) player.push(1305, told(player, type));
  },

  1302: (player, { act_type }) => {
    const { type, end } = running(player);
    return { act_type, is_open: type === act_type, end_time: type === act_type ? end : 0 };
  },

  1300: (player, { act_type }) => told(player, act_type),

  1301: (player, { act_type, soul_grade }) => {
    if (running(player).type !== act_type) refuse(8101);
    const rewards = waiting(settle(player), true, soul_grade);
    if (!soul_grade || !rewards.length) refuse(8102);
    const rinfo = handOver(player, rewards);
    light(player);
    return { act_type, soul_grade, rinfo };
  },

  2033: (player, { act_type }) => {
    if (running(player).type !== act_type) refuse(8101);
    const rewards = waiting(settle(player), true);
    if (!rewards.length) refuse(8102);
    const rinfo = handOver(player, rewards);
    light(player);
    return { info: told(player, act_type), rinfo };
  },

  1303: (player, { act_type, count }) => {
    if (running(player).type !== act_type) refuse(8101);
    const own = settle(player), levels = tables.SoulwarUpgrade[act_type]!, { lv, exp } = levelOf(act_type, own.points);
    // The last step that is bought must exist: with steps 0 to 9 and lv 8, a count of 2 asks for
    // levels[9] and passes, while 3 asks for levels[10] and is refused.
    if (count < 1 || !levels[lv + count - 1]) refuse(8103);
    const { diamonds, points } = priceOfLevels(levels, lv, exp, count);
    pay(player, 'RealYuanBao', diamonds);
    own.points += points;
    light(player);
    return { info: told(player, act_type) };
  },
});
