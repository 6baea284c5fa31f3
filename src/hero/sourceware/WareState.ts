/** A ware can be woken, and one that is awake put into use: only then heroes carry it. */
export const WareState = { ASLEEP: 0, AWAKE: 1, IN_USE: 2 } as const;
