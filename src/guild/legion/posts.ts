/** The posts of a legion: the highest manages its teams, and so does the one below. */
export const Post = { MEMBER: 0, ELITE: 1, VICE: 2, LEADER: 3 } as const;

/** By the office that somebody has in his guild. */
const byOffice: readonly number[] = [Post.LEADER, Post.ELITE, Post.MEMBER, Post.VICE];

export const postOf = (office: number): number => byOffice[office] ?? Post.MEMBER;
