import type { FeastFoodRow } from '../shared';

/** What makes a festival, for each kind of theme event. */
export type Table = FeastFoodRow[][];
