import { dayAt, HOUR, timeOfDay } from '../../framework/util/seconds';

/** A day of matches begins and ends there. */
const TURN = 5 * HOUR - 1;
/** The first of all days was a Thursday. */
const THURSDAY = 4;
const [SUNDAY, MONDAY, WEDNESDAY, FRIDAY] = [0, 1, 3, 5] as const;

/** Does nobody fight at that time of the server, in seconds? */
export function judgeNoMatch(now: number): boolean {
  const weekday = (dayAt(now) + THURSDAY) % 7, time = timeOfDay(now);
  if (weekday === MONDAY) return false;
  return ([SUNDAY, WEDNESDAY, FRIDAY] as number[]).includes(weekday) ? time < TURN : time > TURN;
}
