/** The size that screens are designed for, and the least height that they must fit into. */
export const Display = { width: 720, height: 1440, miniHeight: 1280 } as const;
