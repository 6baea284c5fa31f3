import type { ById } from '../kinds';
import type { Lottery } from '../shared';

/** The same for hosts that show less. */
export type Table = ById<Lottery>;
