import type { ById } from '../kinds';
import type { StellarBoss } from '../shared';

/** By floor: the bosses of the stellar tower. */
export type Table = ById<StellarBoss>;
