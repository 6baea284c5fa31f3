import type { ById, ByName } from '../kinds';

/** What the relic tower changes: by attribute and "Rate" in 1/10000. */
export type Table = ById<ByName<number>>;
