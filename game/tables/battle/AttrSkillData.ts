import type { ById, ByName } from '../kinds';

/** What an attribute skill adds: by attribute, and by attribute and "Rate" in 1/10000. */
export type Table = ById<ByName<number>>;
