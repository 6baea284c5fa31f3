/** Spans of time as servers and tables count them. */
export const MINUTE = 60;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
export const WEEK = 7 * DAY;

/** The server's days are those of China, whose clocks are so far ahead. */
const CHINA = 8 * HOUR;

/** The day at that time, counted from the first of all. */
export const dayAt = (now: number): number => Math.floor((now + CHINA) / DAY);
/** The midnight at which that day begins. */
export const dayStart = (day: number): number => day * DAY - CHINA;
/** When that time of the day comes next; without one, the next midnight. */
export const nextAt = (now: number, time = 0): number => dayStart(dayAt(now - time) + 1) + time;
/** How much of its day has passed at that time. */
export const timeOfDay = (now: number): number => (now + CHINA) % DAY;

/** The first of all days was a Thursday. */
const FIRST_MONDAY = 4;
/** When the week at that time began. */
export const weekStart = (now: number): number => dayStart(dayAt(now) - ((dayAt(now) - FIRST_MONDAY) % 7));
