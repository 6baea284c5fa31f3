import type { ById, ByName } from '../kinds';

/** The attributes of a hero at level 1: hero, rarity, attribute. */
export type Table = ById<ById<ByName<number>>>;
