import type { ByName } from '../kinds';

/** What one point of an attribute adds to the fighting power. */
export type Table = ByName<number>;
