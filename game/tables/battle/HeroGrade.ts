import type { ById, ByName } from '../kinds';

/** What a level makes of the attributes, by attribute and "Rate", in 1/10000; and what it costs. */
export type Table = ById<ByName<number>>;
