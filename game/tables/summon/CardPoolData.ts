import type { ById } from '../kinds';
import type { PoolHero } from '../shared';

/** The heroes of each pool. */
export type Table = ById<PoolHero[]>;
