/** How players vote on comments, and how many of the best come first. */
export const HeroDiscussConst = { VoteType: { LIKE: 1, STAMP: 2 }, HOTRANK: 3 } as const;
