import type { Feast } from '../shared';

/** The feast of a guild. */
export type Table = Feast;
