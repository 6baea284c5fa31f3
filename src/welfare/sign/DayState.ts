/** How a day of a sign-in stands. */
export const DayState = { MISSED: -1, AHEAD: 0, READY: 1, TAKEN: 2 } as const;
