/** Who may change the window: the player, or a battle that must not be left like this. */
export const Lock = { FREE: 1, STORY: 2, REPLAY: 3, ADVENTURE: 4 } as const;
export type LockState = (typeof Lock)[keyof typeof Lock];
