/** How a goal of an event stands, as `get_type` says it. */
export const GoalState = { OPEN: 0, READY: 1, TAKEN: 2 } as const;
