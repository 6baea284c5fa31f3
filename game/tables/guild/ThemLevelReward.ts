import type { ById } from '../kinds';
import type { FeastStep } from '../shared';

/** How festive a guild is in a theme event. */
export type Table = ById<FeastStep>;
