import type { Id } from '../kinds';

/** The life runes that an item can become, by the number of the item. */
export interface LifeRunePrevie {
  Runes: Id<'ItemData'>[];
}
