import type { ById } from '../kinds';
import type { FeastFoodRow } from '../shared';

/** What goes into the pot. */
export type Table = ById<FeastFoodRow>;
