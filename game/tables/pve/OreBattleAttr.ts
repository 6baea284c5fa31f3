import type { ById, ByName } from '../kinds';

/** Sets of attributes: of titles for all heroes, and rates that a guild brings in battles of the contest. */
export type Table = ById<ByName<number>>;
