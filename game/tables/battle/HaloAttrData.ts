import type { ById, ByName } from '../kinds';

/** What a halo adds: by attribute, and by attribute and "Rate" in 1/10000. */
export type Table = ById<ByName<number>>;
