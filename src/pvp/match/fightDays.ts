const DAY = 24 * 3600;
/** China's clock. */
const AHEAD = 8 * 3600;
/** The first of all days was a Thursday. */
const FIRST = 3;
/** Tables count from 2 for Monday to 8 for Sunday. */
const MONDAY = 2;

/** The day at that time of the server, counted from the first one. */
export const dayAt = (now: number): number => Math.floor((now + AHEAD) / DAY);

/** When that day ends. */
export const dayEnd = (now: number): number => (dayAt(now) + 1) * DAY - AHEAD;

/** Do matches run at that time, where they are fought on these days of the week? */
export const isFightDay = (now: number, days: readonly number[]): boolean => days.includes(((dayAt(now) + FIRST) % 7) + MONDAY);
