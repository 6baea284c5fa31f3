import type { ById, ByName } from '../kinds';

/**
 * What a level makes of the attributes, by attribute and "Rate", in 1/10000; and what it costs: up to 60 each level the same
 * more than the one before, above that far more, so that the hook has something to do for months.
 */
export type Table = ById<ByName<number>>;
