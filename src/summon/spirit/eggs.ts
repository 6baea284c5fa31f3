/** What plays on an egg, by its rarity: blue, purple, gold. */
export const EGG = 'jingling_fudan';
const COLOURS = ['lanse', 'zise', 'jinse'] as const;
export const idleOf = (rare: number): string => `idle_${COLOURS[rare - 1]}`;
export const burstOf = (rare: number): string => `bao_${COLOURS[rare - 1]}`;
