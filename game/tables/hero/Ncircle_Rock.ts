import type { ById, ByName } from '../kinds';

/** What a bone adds: by its place in the circle, its rarity and its star. */
export type Table = ById<ById<ById<ByName<number>>>>;
