import type { ById, ByName, Int } from '../kinds';

/** What wares, pairs of them, their halo and medicine add: set, attribute. */
export type Table = ById<ByName<Int>>;
