/** Where the reward for a number of waves is taken. */
export const ExpeditionGetRewardType = { Fightting: 1, OnView: 2 } as const;
