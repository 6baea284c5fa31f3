/** How the reward for telling others of the days stands. */
export const eYearSignShareStu = { Got: 1, NoCan: 2, CanGet: 3 } as const;
