import type { ById } from '../kinds';
import type { FeastFoodRow } from '../shared';

/** What goes into the pot of several servers. */
export type Table = ById<FeastFoodRow>;
