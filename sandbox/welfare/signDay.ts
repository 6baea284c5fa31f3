/*
 * Keeps a sign-in round that moves with the calendar whether the player comes or not; he takes the
 * days he came and pays for those he missed. Everything starts from round, which moves place to
 * today, begins the next act if needed and notes the visit. The other functions work on the record
 * it returns, whose came and taken hold days of the current act only.
 */
import type { sent } from '../../build/types/messages';
import { DAY, dayStart } from '../../src/framework/util/seconds';
import { DayState } from '../../src/welfare/sign/DayState';
import { drawReward, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { dayOf } from '../login/calendar';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** The round, and the day of it that is today, counted from 1. `seen` is the calendar's day that it was then, 0 before the first. */
    signDay: { act: number; place: number; seen: number; came: number[]; taken: number[] };
  }
}

const RED = 24101;
const MAKE_UP: readonly Reward[] = [{ tagtype: 'realyuanbao', count: 15 }];

export const signDay = slice('signDay', () => ({ act: 1, place: 1, seen: 0, came: [], taken: [] }), {
  // On the second day he was away.
  rich: () => ({ act: 1, place: 3, seen: 0, came: [1, 3], taken: [1, 3] }),
});

const daysOf = (act: number) => tables.SignDayData[act - 1]!.Days;

/** The round as it stands today. Who comes after its end begins the next one. */
function round({ state: { signDay: own }, world }: Player) {
  const today = dayOf(world);
  // With seen at 100 and today 102, place goes from 3 to 5, and day 4, never put in came, counts
  // as missed. A first call, with seen at 0, adds nothing, nor does a second one on the same day.
  own.place += today - (own.seen || today);
  own.seen = today;
  if (own.place > daysOf(own.act).length) {
    // However late he returns, the new act starts at day 1. After the last act comes the first:
    // with 3 acts, 3 % 3 + 1 is 1.
    Object.assign(own, { act: (own.act % Object.keys(tables.SignDayData).length) + 1, place: 1, came: [], taken: [] });
  }
  if (!own.came.includes(own.place)) own.came.push(own.place);
  return own;
}

function stateOf({ place, came, taken }: ReturnType<typeof round>, day: number): number {
  if (taken.includes(day)) return DayState.TAKEN;
  if (came.includes(day)) return DayState.READY;
  return day < place ? DayState.MISSED : DayState.AHEAD;
}

/** The days that have come. */
function signList(player: Player): sent.signday.Day[] {
  const own = round(player);
  return Array.from({ length: own.place }, (_, i) => ({ day_no: i + 1, status: stateOf(own, i + 1) }));
}

const light = (player: Player) => showRedTip(player, RED, signList(player).some(({ status }) => status === DayState.READY));

function take(player: Player, days: readonly number[]) {
  const { act, taken } = round(player);
  // The callers have checked the days. They are marked before light and signList read the list
  // again.
  taken.push(...days);
  showRewards(player, days.flatMap((day) => drawReward(daysOf(act)[day - 1]!)));
  light(player);
  return { signList: signList(player) };
}

export default handlers({
  enters: light,
  everyMinute: light,

  1443(player) {
    const { act, place } = round(player), { now } = player.world, days = daysOf(act);
    // left_time runs to the end of the last day: on day 5 of 7 that is tomorrow's start plus two
    // days.
    const midnight = dayStart(dayOf(player.world) + 1);
    return {
      act_no: act, signList: signList(player), cinfo: [...MAKE_UP], left_time: midnight + (days.length - place) * DAY - now,
      rinfo: days.map((no) => ({ dinfo: drawReward(no) })),
    };
  },

  1442(player, { day_no }) {
    const ready = signList(player).filter(({ day_no: day, status }) => status === DayState.READY && (!day_no || day === day_no));
    return ready.length ? take(player, ready.map(({ day_no: day }) => day)) : refuse(4430);
  },

  1444(player, { day_no }) {
    // Zero and negative numbers lie below place and would pass for missed days, hence the second
    // test.
    if (stateOf(round(player), day_no) !== DayState.MISSED || day_no < 1) refuse(4431);
    spend(player, MAKE_UP);
    return take(player, [day_no]);
  },
});
