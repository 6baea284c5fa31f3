import type { ById, ByName, Int } from '../kinds';

/** What a star adds to its hero. */
export type Table = ById<ByName<Int>>;
