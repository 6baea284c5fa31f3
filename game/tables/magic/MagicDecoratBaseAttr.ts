import type { ById, ByName, Int } from '../kinds';

/** What the lines of magic wares add: set, attribute. */
export type Table = ById<ByName<Int>>;
