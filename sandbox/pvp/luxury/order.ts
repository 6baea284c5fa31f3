/*
 * Runs a reward track that follows the league season: tasks earn points, points open levels, and
 * each level has a low and a high reward. `SeasonOrder` ties the general track to the season,
 * while the hooks given to `order` supply its tables, tasks and messages. Task progress is the
 * total done so far minus a count kept in `before` when the task began. `of` has to run before the
 * track is read, because it is what starts the order or moves it to the next round.
 */
import type { sent } from '../../../build/types/messages';
import type { TaskInfo } from '../../../build/types/tables';
import { DAY } from '../../../src/framework/util/seconds';
import { Func } from '../../../src/gate/Func';
import { showRewards } from '../../bag/rewards';
import { winsOf } from '../../battle/battles';
import { tables } from '../../data';
import { dayOf } from '../../login/calendar';
import { showRedTip } from '../../main/redTips';
import type { Player } from '../../Player';
import { counts, gives, handlers, sells } from '../../rules';
import { slice } from '../../slice';
import { newWay, OrderTrack, type OrderWay } from '../../welfare/OrderTrack';
import { doneEver, lightTasks, renewTasks, unpaid } from '../../welfare/tasks';
import { CLOUDS } from '../cloudtop/fights';
import { LEAGUE } from '../platform/fights';
import { isThere, runs, season, timesOf } from '../platform/season';

declare module '../../slice' {
  interface State {
    luxuryOrder: {
      way: OrderWay;
      /** The day that the daily tasks belong to. */
      day: number;
      /** What the player had done before a task began, by its number. */
      before: Record<number, number>;
    };
  }
}

const TASKS = 67;
/** All seasons have the same tasks. */
const ENGINE = 1;
const State = { TAKEN: 1, CLOSED: 2, READY: 3 } as const;
const { PfOrderBase: base, PfOrderReward: { Grade }, PfOrderLevel: steps, TaskInfo: all } = tables;
const { DailyTasks, RoundTasks } = tables.PfOrderTask[ENGINE]!;
const reds = { low: base.ComRewardRed, high: base.HighRewardRed, sale: base.BuyGradeRed };

/**
 * The start of -1 makes `of` fill in the current round and time, yet it is not 0, so the order
 * does not pass for a first one. `begins` is then not called and the counts given here in `before`
 * stay.
 */
export const luxuryOrder = slice('luxuryOrder', () => ({ way: newWay(), day: 0, before: {} }), {
  rich: () => ({
    way: newWay({ start: -1, points: 530, low: [0, 1, 2, 3] }), day: 0,
    before: { 6701: 316, 6703: 11, 6711: 290, 6713: 124 },
  }),
});

/** The order of all platforms ends with their season, and the next one begins with the next. */
class SeasonOrder extends OrderTrack {
  override of(player: Player): OrderWay {
    // `isFirst` is read before the start is filled in below; afterwards it could no longer be
    // told.
    const { world } = player, { way } = player.state.luxuryOrder, { name, round } = season.at(world), isFirst = !way.start;
    // During the rest after round 7 the order already belongs to round 8, so it does not change
    // again when that round starts.
    const now = name === 'rest' ? round + 1 : round;
    if (way.start <= 0) Object.assign(way, { rounds: now, start: world.now });
    if (isFirst) this.rules.begins?.(player);
    // An order that was just started has its round set above and does not get here; only one left
    // over from another round does.
    if (way.rounds !== now) this.beginAnew(player, now, world.now);
    return way;
  }

  override isOpen(player: Player): boolean {
    return this.isThere(player) && runs(player.world);
  }

  override end({ world }: Player): number {
    return timesOf(world).end;
  }

  override light(player: Player): void {
    // Called even while the order is closed, so that it still passes to the next round; then all
    // its red tips are put out.
    this.of(player);
    if (this.isOpen(player)) super.light(player);
    else for (const no of Object.values(reds)) showRedTip(player, no, false);
  }

  /** Each level with what became of its reward. The high side opens when it is bought. */
  told(player: Player): sent.league_warorder.S2c_RewardUi {
    const way = this.of(player), waiting = this.waiting(way);
    const statesOf = (side: 'low' | 'high') => Object.keys(Grade).map(Number).map((grade) => {
      const isReady = waiting.some((one) => one.side === side && one.lv === grade);
      // Taken is asked first, then waiting; a level that is neither counts as closed.
      return { grade, reward_state: way[side].includes(grade) ? State.TAKEN : isReady ? State.READY : State.CLOSED };
    });
    return {
      exp: way.points, reward_com: statesOf('low'), reward_high: statesOf('high'), is_buy: way.isHigh ? 1 : 0, end_time: this.end(player),
      engine_no: ENGINE,
    };
  }

  hasWaiting(player: Player): boolean {
    return this.waiting(this.open(player)).length > 0;
  }
}

const order = new SeasonOrder({
  name: base.OrderName, func: Func.PLATFORM, length: 0, sale: base.BuyLeftDay * DAY, goods: base.ChongZhiId, upGrade: base.UpGrade,
  bonus: base.BuyRewardNo, reds, first: 0,
  kept: ({ state }) => state.luxuryOrder.way,
  grades: () => Object.values(Grade).map(({ ComRewardNo, HighRewardNo }) => ({ low: ComRewardNo, high: HighRewardNo })),
  steps: () => steps,
  tell: (player) => player.push(2757, order.told(player)),
  begins: (player) => beginTasks(player, [...DailyTasks, ...RoundTasks]),
  // The points still to come: the counts of all tasks that `unpaid` returns, with progress
  // measured since each task began.
  earned: (player) => unpaid(player, TASKS, (row, id) => doneSince(player, row, id)).reduce((sum, { count }) => sum + count, 0),
});

/** Who has climbed to the cloud top is in the league no more: he fights there. */
const winsIn = (player: Player, type: number) => winsOf(player, type) + (type === LEAGUE ? winsOf(player, CLOUDS) : 0);

/**
 * A task with a list of fights counts the wins in them, and an empty list gives 0. Only a task
 * without a list falls back to its deed.
 */
const doneFor = (player: Player, { Deed: deed, Fights }: TaskInfo) =>
  Fights?.reduce((sum, type) => sum + winsIn(player, type), 0) ?? doneEver(player, deed!);

/**
 * With 316 kept in `before` and 320 done by now, the progress is 4. A task with nothing kept
 * counts from 0.
 */
const doneSince = (player: Player, row: TaskInfo, id: number) => doneFor(player, row) - (player.state.luxuryOrder.before[id] ?? 0);

/** What was done before does not count for them. */
function beginTasks(player: Player, tasks: readonly number[]) {
  // Daily tasks come through here again each new day, which replaces their old count, while the
  // round tasks keep theirs until a new order begins.
  for (const id of tasks) player.state.luxuryOrder.before[id] = doneFor(player, all[id]!);
  renewTasks(player, TASKS, tasks);
}

/** The daily ones begin anew at midnight. */
function turnDay(player: Player) {
  // A day of 0 means that none was noted yet: it is only written down, and the tasks keep the
  // counts they began with.
  const own = player.state.luxuryOrder, day = dayOf(player.world), isPast = own.day && own.day !== day;
  own.day = day;
  if (isPast) beginTasks(player, DailyTasks);
}

export const tasks = counts({
  [TASKS](player, row, id) {
    if (!isThere(player)) return 0;
    // The order is brought up to date first, then the day, so that progress is measured against
    // the counts of the current round and day.
    order.of(player);
    turnDay(player);
    return runs(player.world) ? doneSince(player, row, id) : 0;
  },
});

function light(player: Player) {
  if (!isThere(player)) return;
  order.light(player);
  lightTasks(player, [TASKS]);
}

export const goods = sells({ [base.ChongZhiId]: order.sale });
export const points = gives({ luxurypoint: (player, _, count) => order.earn(player, count) });

export default handlers({
  enters: light,
  everyMinute: light,

  2758(player) {
    order.open(player);
    return order.told(player);
  },

  // Who taps twice gets it once.
  2759(player) {
    if (order.hasWaiting(player)) showRewards(player, order.take(player));
    // Lit anew after the rewards are taken, so the red tips match what is left.
    order.light(player);
    return order.told(player);
  },

  2760(player, { grade }) {
    order.buyLevels(player, grade);
    return order.told(player);
  },
});
