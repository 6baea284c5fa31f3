import type { ById, ByName } from '../kinds';

/** Attributes, flat and in 1/10000, that favour brings. */
export type Table = ById<ByName<number>>;
