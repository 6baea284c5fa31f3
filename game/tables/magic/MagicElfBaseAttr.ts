import type { ById, ByName, Int } from '../kinds';

/** What the power of the jet adds to the box: set, attribute. */
export type Table = ById<ByName<Int>>;
