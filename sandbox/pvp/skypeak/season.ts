import { DAY, HOUR, timeOfDay, WEEK, weekStart } from '../../../src/framework/util/seconds';
import { tables } from '../../data';
import type { World } from '../../World';

/** The season that decides who takes part has ended by then. */
const BEGIN = 5 * HOUR;
const END = WEEK - HOUR;

type Now = Pick<World, 'now'>;

/** The contest that runs, from Monday to Sunday, or the next one; its day is 0 while none runs. */
export function peakTimes({ now }: Now) {
  const monday = weekStart(now);
  const isOver = now >= monday + END, runs = now >= monday + BEGIN && !isOver;
  const stime = monday + BEGIN + (isOver ? WEEK : 0);
  return { stime, etime: stime - BEGIN + END, day: runs ? Math.floor((now - monday) / DAY) + 1 : 0 };
}

/** When the matches of a day are fought, counted from 0. */
export function matchTime(stime: number, day: number): number {
  const { GambleTime, GamblePeriod } = tables.ApexMatchCnf;
  return stime - BEGIN + day * DAY + GambleTime + GamblePeriod;
}

/** Where today stands: players can guess, or the matches are being fought, or have been. */
export function todayIs({ now }: Now) {
  const { GambleTime, GamblePeriod, MatchPeriod } = tables.ApexMatchCnf, time = timeOfDay(now), match = GambleTime + GamblePeriod;
  return { canGuess: time >= GambleTime && time < match, isFought: time >= match, isOn: time >= match && time < match + MatchPeriod };
}
