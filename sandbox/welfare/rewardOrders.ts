/*
 * Sets up two orders, each an OrderTrack that is fed from the tables and finds its record in the
 * player's rewardOrders slice. The handlers look up a track by type, let it open, take or buy
 * levels, and answer with told, which puts the record into the client's field names. Points come
 * in under two reward names through gives, and the goods of each track are offered through sells.
 */
import type { sent } from '../../build/types/messages';
import type { RewardOrderData } from '../../build/types/tables';
import { DAY } from '../../src/framework/util/seconds';
import { levelsUpTo } from '../../src/ui/order/orderPrice';
import { handOver } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { gives, handlers, sells } from '../rules';
import { slice } from '../slice';
import { newWay, OrderTrack, type OrderWay } from './OrderTrack';

declare module '../slice' {
  interface State {
    /** The orders whose points come from chests, by their type. */
    rewardOrders: Record<number, OrderWay>;
  }
}

const CONTRACT = 1;
const WEAPONS = 2;

/**
 * Each type in tracks needs a record here, and in rich as well, because kept reads it without a
 * check for absence.
 */
export const rewardOrders = slice('rewardOrders', () => ({ [CONTRACT]: newWay(), [WEAPONS]: newWay() }), {
  rich: () => ({
    [CONTRACT]: newWay({ start: -12 * DAY, points: 1000, low: [1, 2, 3, 4, 5, 6] }),
    [WEAPONS]: newWay({ start: -25 * DAY, points: 1500, isHigh: true, low: [1, 2, 3], high: [1, 2, 3] }),
  }),
});

/** The last round that is known goes on. */
function levelsOf(type: number, round: number): RewardOrderData['TaskId'][number][] {
  const rounds = tables.RewardOrderData[type]!;
  // With rounds 1 to 3 in the table, round 5 finds no row and gets that of round 3.
  return Object.values((rounds[round] ?? Object.values(rounds).at(-1)!).TaskId);
}

/**
 * tell comes back here through told and track, so it can run only once this constant is assigned.
 */
const tracks = Object.fromEntries([CONTRACT, WEAPONS].map((type) => {
  const { OrderName: name, ResetTime: length, BuyTimeLimit: sale, BuyRewardNo: bonus, LvPrice } = tables.RewardOrderUnlockData[type]!;
  return [type, new OrderTrack({
    name, length, sale, bonus, upGrade: 0, func: tables.OrderCfg[type]!.FuncId, goods: 2000 + type,
    reds: { low: 11600 + type, high: 11600 + type, sale: 11610 + type },
    kept: ({ state }) => state.rewardOrders[type]!,
    // Rewards and steps both read levelsOf for the round they are given, so for one round the two
    // lists match level by level.
    grades: (rounds) => levelsOf(type, rounds).map(({ RewardNo, HighRewardNo }) => ({ low: RewardNo, high: HighRewardNo })),
    steps: (rounds) => levelsUpTo(levelsOf(type, rounds).map(({ Condition }) => Condition), LvPrice),
    tell: (player) => player.push(641, { order: told(player, type) }),
  })];
}));

/**
 * A type without a track ends here with 4501, so the handlers don't test it themselves.
 */
const track = (type: number) => tracks[type] ?? refuse(4501);

function told(player: Player, type: number): sent.reward_order.Order {
  const { points, isHigh, rounds, start, low, high } = track(type).of(player);
  return { type, order_value: points, high: isHigh, rounds_cnt: rounds, start_time: start, reward_info: low, high_reward_info: high };
}

function take(player: Player, type: number, level?: number) {
  // 2034 gives no level, and the track then gets undefined. The red tip and the answer come after
  // the taking, so both show the new state.
  const rinfo = handOver(player, track(type).take(player, level));
  track(type).light(player);
  return { order: told(player, type), rinfo };
}

const light = (player: Player) => Object.values(tracks).forEach((one) => one.light(player));

/**
 * Keyed by 2000 + type, so by 2001 and 2002.
 */
export const goods = sells(Object.fromEntries(Object.values(tracks).map((one) => [one.rules.goods, one.sale])));

export const points = gives({
  contractpoint: (player, _, count) => track(CONTRACT).earn(player, count),
  weaponpoint: (player, _, count) => track(WEAPONS).earn(player, count),
});

export default handlers({
  enters: light,
  everyMinute: light,

  396: (player, { type }) => {
    track(type).open(player);
    return { order: told(player, type) };
  },

  394: (player, { type, id }) => take(player, type, id),
  422: (player, { type, id }) => take(player, type, id),
  2034: (player, { type }) => take(player, type),

  1737: (player, { type, count }) => {
    track(type).buyLevels(player, count);
    return { order: told(player, type) };
  },
});
