import type { ById } from '../kinds';
import type { StellarBoss } from '../shared';

/** By pack, then by place from 1 on: the bosses of the final floor. */
export type Table = ById<ById<StellarBoss>>;
