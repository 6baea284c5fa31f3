/*
 * Runs three orders side by side, one OrderTrack for each row of SoulwarBase. The holy and demon
 * orders live on one daily count of the visit and victories, which settle turns into points; the
 * order of spirits is filled by tasks and by the spiritpoint reward. When a round of spirits
 * begins, renew notes what had been done until then and starts the tasks over, and sinceThen
 * counts from there. Opening, taking and buying are left to the track, and an unknown type is
 * refused on the way to it.
 */
import type { sent } from '../../build/types/messages';
import type { SoulwarBase, SoulwarGrade, TaskInfo } from '../../build/types/tables';
import { DAY } from '../../src/framework/util/seconds';
import { handOver } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { ofToday } from '../pve/days';
import { refuse } from '../Refusal';
import { counts, gives, handlers, sells } from '../rules';
import { slice } from '../slice';
import { newWay, OrderTrack, type OrderWay } from './OrderTrack';
import { type Deed, doneEver, doneToday, renewTasks, tellTasks, unpaid } from './tasks';

declare module '../slice' {
  interface State {
    starOrders: {
      ways: Record<number, OrderWay>;
      /** What this day has brought already. */
      day: number;
      earned: number;
      /** What the player had done before the day on which the round of the spirits began. */
      before: Partial<Record<Deed, number>>;
    };
  }
}

const HOLY = 1;
const DEMONS = 2;
const SPIRITS = 3;
/** The order that each is in their window. */
const FIRST_TAB = 3;
/** 120 points a day: for coming, and for the first ten victories. */
const COMING = 50;
const VICTORY = 7;
const VICTORIES = 10;
/** The tasks that fill the order of spirits. */
const TASKS = [44, 45];
/**
 * Each type in SoulwarBase needs an entry here and in ways, because tracks reads both without a
 * check. The holy and demon orders share one tip for the sale.
 */
const reds: Readonly<Record<number, OrderTrack['rules']['reds']>> = {
  [HOLY]: { low: 23301, high: 23301, sale: 23303 },
  [DEMONS]: { low: 23302, high: 23302, sale: 23303 },
  [SPIRITS]: { low: 25201, high: 25202, sale: 25206 },
};

/**
 * The default is built anew on each call, so two states made here don't share records.
 */
const start = (ways = { [HOLY]: newWay(), [DEMONS]: newWay(), [SPIRITS]: newWay() }) => ({ ways, day: 0, earned: 0, before: {} });

export const starOrders = slice('starOrders', start, {
  rich: () => ({ ...start({
    [HOLY]: newWay({ start: -27 * DAY, points: 1730, low: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] }),
    [DEMONS]: newWay({ start: -8 * DAY, points: 640, low: [1, 2, 3, 4, 5, 6] }),
    [SPIRITS]: newWay({ start: -10 * DAY, points: 900, isHigh: true, low: [1, 2, 3], high: [1, 2] }),
  }), before: { login: 18, win: 296, hatch: 21, hook: 12, wish: 8 } }),
});

/** The last round that is known goes on. */
const roundOf = (type: number, round: number): SoulwarGrade => {
  const rounds = tables.SoulwarGrade[type]!;
  return rounds[round] ?? Object.values(rounds).at(-1)!;
};

const tracks = Object.fromEntries(Object.entries(tables.SoulwarBase).map(([key, row]: [string, SoulwarBase]) => {
  const type = Number(key);
  return [type, new OrderTrack({
    name: row.OrderName, func: tables.OrderCfg[FIRST_TAB + type - 1]!.FuncId, length: row.Days * DAY, sale: row.BuyLeftDay * DAY,
    goods: row.ChongZhiId, upGrade: row.UpGrade, bonus: row.BuyRewardNo, reds: reds[type]!,
    kept: ({ state }) => state.starOrders.ways[type]!,
    grades: (rounds) =>
      Object.values(roundOf(type, rounds).Grade).map(({ ComRewardNo, HighRewardNo }) => ({ low: ComRewardNo, high: HighRewardNo })),
    // The steps are the same in each round; only the rewards change with it.
    steps: () => tables.SoulwarUpgrade[type]!,
    tell: (player) => {
      player.push(1305, told(player, type));
    },
    ...(type === SPIRITS && { earned: doneNotTaken }),
    begins: (player) => {
      player.push(1304, main(player, type));
      // Only the spirits count deeds from the start of their round, so only they need a new base.
      if (type === SPIRITS) renew(player);
    },
  })];
}));

const track = (type: number) => tracks[type] ?? refuse(4501);

const main = (player: Player, act_type: number): sent.soulwar.S2c_MainUi =>
  ({ act_type, is_open: track(act_type).isOpen(player), end_time: track(act_type).end(player) });

function told(player: Player, act_type: number): sent.soulwar.S2c_RewardUi {
  const way = track(act_type).of(player), { rounds, isHigh: is_high, low, high } = way;
  return { act_type, rounds, ...track(act_type).levelOf(way), is_high, low, high };
}

/** What counts since the round has begun. */
const sinceThen = (player: Player, { Deed: deed }: TaskInfo) => doneEver(player, deed!) - (player.state.starOrders.before[deed!] ?? 0);
/**
 * Both task types are counted by what was done in this round, not in the player's whole time.
 */
export const tasks = counts(Object.fromEntries(TASKS.map((type) => [type, sinceThen])));

function doneNotTaken(player: Player): number {
  // Adds up what the finished tasks still owe, measured by the same sinceThen as the tasks
  // themselves.
  return TASKS.flatMap((type) => unpaid(player, type, (row) => sinceThen(player, row))).reduce((sum, { count }) => sum + count, 0);
}

function renew(player: Player) {
  const deeds = Object.values(tables.TaskInfo).map(({ Deed: deed }: TaskInfo) => deed!).filter((deed) => deed);
  // Today's deeds are left out of the base, so they count for the new round: with 30 ever and 4
  // today, before is 26 and sinceThen gives 4.
  player.state.starOrders.before = Object.fromEntries(deeds.map((deed) => [deed, doneEver(player, deed) - doneToday(player, deed)]));
  // Comes after before is replaced, so that what counts through sinceThen here starts from the new
  // base.
  for (const type of TASKS) {
    renewTasks(player, type);
    tellTasks(player, type);
  }
}

/** Counts what the day has brought. */
function settle(player: Player) {
  const own = ofToday(player.state.starOrders, player.world, { earned: 0 });
  // Five victories make 50 + 35 = 85; if 57 were counted already, more is 28. From ten victories
  // on it stays at 120.
  const now = COMING + VICTORY * Math.min(VICTORIES, doneToday(player, 'win')), more = now - own.earned;
  if (more <= 0) return;
  own.earned = now;
  // Both orders get the same points, each only while it is open, and earned is one count for the
  // two.
  for (const type of [HOLY, DEMONS]) if (track(type).isOpen(player)) track(type).earn(player, more);
}

function light(player: Player) {
  // Points come first, so that the tips follow what the day has brought so far.
  settle(player);
  for (const one of Object.values(tracks)) one.light(player);
}

export const goods = sells(Object.fromEntries(Object.values(tracks).map((one) => [one.rules.goods, one.sale])));

export const points = gives({ spiritpoint: (player, _, count) => track(SPIRITS).earn(player, count) });

export default handlers({
  enters: light,
  everyMinute: light,

  1302: (player, { act_type }) => main(player, act_type),

  1300: (player, { act_type }) => {
    // settle gives points only to tracks that are open, so open comes before it, and told last to
    // show the result.
    track(act_type).open(player);
    settle(player);
    return told(player, act_type);
  },

  1301: (player, { act_type, soul_grade }) => {
    const rinfo = handOver(player, track(act_type).take(player, soul_grade));
    track(act_type).light(player);
    return { act_type, soul_grade, rinfo };
  },

  2033: (player, { act_type }) => {
    const rinfo = handOver(player, track(act_type).take(player));
    track(act_type).light(player);
    return { info: told(player, act_type), rinfo };
  },

  1303: (player, { act_type, count }) => {
    track(act_type).buyLevels(player, count);
    return { info: told(player, act_type) };
  },
});
