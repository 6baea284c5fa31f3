import type { ById, Int } from '../kinds';

/** How much of the item a draw costs. */
export interface SearchStarConsume {
  Amount: Int;
}

/** By the number of the draw on its day. */
export type Table = ById<SearchStarConsume>;
