/** What the window for the name of a team does. */
export const TEAMNAME = { CREATE: 1, CHANGE: 2 } as const;
