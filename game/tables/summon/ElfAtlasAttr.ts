import type { ById, ByName, Int } from '../kinds';

/** Sets of attributes of the atlas; rates are counted in 1/10000. */
export type Table = ById<ByName<Int>>;
