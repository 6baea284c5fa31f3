import type { ById } from '../kinds';
import type { FeastStep } from '../shared';

/** What members get for what they have done for the festival of a theme event. */
export type Table = ById<FeastStep>;
