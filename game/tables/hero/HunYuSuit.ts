import type { ById, ByName } from '../kinds';

/** What soul jades of one rarity bring together: rarity, pieces, career, attribute. */
export type Table = ById<ById<ById<ByName<number>>>>;
