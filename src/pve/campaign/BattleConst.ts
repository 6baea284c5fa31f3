/** What is asked of the hook. */
export const RequestHookRewardType = { LOOKINFO: 1, GETREWARD: 2 } as const;

/** `BattleModel.isEnd` of a player who has won all levels. */
export const ALL_WON = 2;
