// The rankings of a server's first weeks, by their kind: 0 and 1 for summons, 2 for the tower.

export const OSRankTypes = [0, 1, 2] as const;
/** The limited activity of each. */
export const OSLimitActTypes: readonly number[] = [28, 29, 27];
/** The function of each. */
export const OSRankFuncIds: readonly number[] = [1386, 1387, 1384];
/** The red point of the server, the rules and the board of each. */
export const OSRedNos: readonly number[] = [10915, 10916, 10917];
export const OSHelpIds: readonly number[] = [561, 562, 563];
export const OSLimitRankIds: readonly number[] = [1, 2, 3];
