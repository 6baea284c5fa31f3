import type { ById, Id } from '../kinds';

/** What can be found in a part of the star domain. */
export interface SearchStarPool {
  RewardNo: Id<'RewardData'>;
}

/** By part, the poorest first. */
export type Table = ById<SearchStarPool>;
