import type { ById } from '../kinds';
import type { RatedHero } from '../shared';

/** The chances of heroes, list by list. */
export type Table = ById<RatedHero[]>;
