/** Where the contests of all platforms lie in their world: the middle of each isle's meadow. */
export const WORLD = { width: 720, height: 1100 } as const;
export const ISLES = { 101: [190, 614], 102: [400, 344], 103: [176, 956], 104: [536, 800] } as const;
