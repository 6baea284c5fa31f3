import { dayAt } from '../../framework/util/seconds';

/** The first of all days was a Thursday. */
const FIRST = 3;
/** Tables count from 2 for Monday to 8 for Sunday. */
const MONDAY = 2;

/** Do matches run at that time, where they are fought on these days of the week? */
export const isFightDay = (now: number, days: readonly number[]): boolean => days.includes(((dayAt(now) + FIRST) % 7) + MONDAY);
