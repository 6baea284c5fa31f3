/** How the skin shop sells a skin: for its own money, for real money, in events only, or only for a while. */
export const eFashionType = { Item: 1, RMB: 2, Active: 3, Limit: 4 } as const;
