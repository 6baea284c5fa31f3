import type { ById } from '../kinds';
import type { LevelInvest } from '../shared';

/** One row. */
export type Table = ById<LevelInvest>;
