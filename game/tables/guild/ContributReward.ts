import type { ById } from '../kinds';
import type { FeastStep } from '../shared';

/** What members get for what they have brought. */
export type Table = ById<FeastStep>;
