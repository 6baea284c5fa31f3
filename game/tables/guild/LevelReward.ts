import type { ById } from '../kinds';
import type { FeastStep } from '../shared';

/** The levels of the pot. */
export type Table = ById<FeastStep>;
