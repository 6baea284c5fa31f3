import type { ById, ByName, Int } from '../kinds';

/** Sets of attributes; those that raise others end in "Rate" and are counted in 1/10000. */
export type Table = ById<ByName<Int>>;
