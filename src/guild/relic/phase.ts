import { DAY, HOUR, weekStart } from '../../framework/util/seconds';

/** The phase codes of the main record. */
const GUESS: readonly number[] = [3, 6, 9, 12, 15, 18];
const TRIM: readonly number[] = [2, 5, 8, 11, 14, 17];
/** A stage of the knockout takes three codes; the first of all begins with a rest. */
const FIRST = 3;
const AFTER_FINAL = 21;
/** The last battle of the final counts to it. */
const FINAL = 5;

export const isGuess = (code: number): boolean => GUESS.includes(code);
export const isTrim = (code: number): boolean => TRIM.includes(code);

/** The stage that a phase belongs to: 0 for the round of 32 to 5 for the final, and 0 outside the knockout. */
export const stageOf = (code: number): number => (code > FIRST && code < AFTER_FINAL ? Math.min(FINAL, Math.floor(code / 3) - 1) : 0);

/** Strongholds are attacked until eight in the evening; until five in the morning the battles can still be looked at. */
const ENDS = 20 * HOUR;
const LOOKED_AT = 9 * HOUR;
/** Monday, Wednesday and Friday, counted from Monday. */
export const WAR_DAYS: readonly number[] = [0, 2, 4];

/** Is it the evening or the night after a day of the war? In seconds of the server. */
export function isAfterBattle(now: number): boolean {
  const ofWeek = now - weekStart(now);
  return WAR_DAYS.some((day) => ofWeek >= day * DAY + ENDS && ofWeek <= day * DAY + ENDS + LOOKED_AT);
}
