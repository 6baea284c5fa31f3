/** What the legions do. */
export const LegionWarActState = { Closed: 0, Setting: 1, Fighting: 2, Resting: 3 } as const;

/** Has somebody fought for a stronghold? */
export const LegionWarChallengeState = { UnChallenge: 1, Challenged: 2 } as const;
