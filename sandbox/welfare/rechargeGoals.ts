/*
 * Counts, for each quota of diamonds, the days on which a player bought that many, and pays a
 * reward for each. goalOf makes and rolls over the record of a quota when it is asked for, so
 * paid, told and 732 all fetch it there. paid raises the count, told turns it into rows for the
 * client, and 732 hands out a reached row.
 */
import type { sent } from '../../build/types/messages';
import { dayAt } from '../../src/framework/util/seconds';
import { drawReward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { dayOf } from '../login/calendar';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** By the diamonds that are wanted. */
    rechargeGoals: Record<number, Goal>;
  }
}

interface Goal {
  /** So many days were reached, the last one then, in seconds. */
  reached: number;
  reachedAt: number;
  taken: number[];
  /** The diamonds that were bought on that day of the calendar. */
  day: number;
  bought: number;
}

const DIAMONDS_PER_YUAN = 10;
const RED = 20704;

export const rechargeGoals = slice('rechargeGoals', () => ({}));

const quotas = () => tables.AccDayGiftCnf.DailyParam;
const rowsOf = (quota: number) => Object.entries(tables.AccDayGiftRewardCnf).filter(([, row]) => row[quota]).map(([day]) => Number(day));

/** How it stands today: each day counts for itself, and after the last reward all begins anew on the next one. */
function goalOf({ state: { rechargeGoals }, world }: Player, quota: number): Goal {
  const goal = (rechargeGoals[quota] ??= { reached: 0, reachedAt: 0, taken: [], day: 0, bought: 0 }), today = dayOf(world);
  if (goal.day === today) return goal;
  // A finished run stays as it is until the date changes, because of the return above. With 7 rows
  // and 6 taken it isn't finished, and goes on.
  if (goal.taken.length === rowsOf(quota).length) Object.assign(goal, { reached: 0, taken: [] });
  return Object.assign(goal, { day: today, bought: 0 });
}

/**
 * Right only for a goal fresh from goalOf, whose day is today.
 */
const isReachedToday = ({ reachedAt, day }: Goal) => dayAt(reachedAt) === day;

function told(player: Player): sent.limit_chongzhi.S2c_acc_get_info {
  const goals = quotas().map((quota) => [quota, goalOf(player, quota)] as const);
  return {
    time: Math.max(...goals.map(([, { reachedAt }]) => reachedAt)),
    list: goals.flatMap(([quota, goal]) => rowsOf(quota).map((day) => {
      // The next row shows today's purchases only until today is counted; then it shows 0 until
      // tomorrow.
      const isReached = day <= goal.reached, isNext = day === goal.reached + 1 && !isReachedToday(goal);
      return { quota, day, rmb: isReached ? quota : isNext ? goal.bought : 0, status: goal.taken.includes(day) ? 2 : isReached ? 1 : 0 };
    })),
  };
}

function light(player: Player) {
  showRedTip(player, RED, told(player).list!.some(({ status }) => status === 1));
}

export default handlers({
  enters(player) {
    light(player);
    player.push(731, told(player));
  },

  paid(player, yuan) {
    for (const quota of quotas()) {
      const goal = goalOf(player, quota);
      goal.bought += yuan * DIAMONDS_PER_YUAN;
      // One step a day, however much is bought: with a quota of 60, two payments of 3 yuan make 30
      // + 30 and raise reached once; a third only adds to bought.
      if (goal.bought < quota || isReachedToday(goal) || goal.reached >= rowsOf(quota).length) continue;
      goal.reached++;
      goal.reachedAt = player.world.now;
    }
    light(player);
    player.push(731, told(player));
  },

  730: told,

  732(player, { day, quota }) {
    // The table is asked first, so an unknown quota is refused before goalOf makes a record for
    // it.
    const row = tables.AccDayGiftRewardCnf[day]?.[quota] ?? refuse(4430), goal = goalOf(player, quota);
    if (day > goal.reached || goal.taken.includes(day)) refuse(4430);
    goal.taken.push(day);
    showRewards(player, drawReward(row.RewardNo));
    light(player);
    return told(player);
  },
});
