import type { ById } from '../kinds';
import type { PoolHero } from '../shared';

/** The same for hosts that show less. */
export type Table = ById<PoolHero[]>;
