import type { ById } from '../kinds';
import type { FeastStep } from '../shared';

/** The same at the feast of several servers. */
export type Table = ById<FeastStep>;
