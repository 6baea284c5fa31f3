import type { Feast } from '../shared';

/** The feast of guilds of several servers. */
export type Table = Feast;
