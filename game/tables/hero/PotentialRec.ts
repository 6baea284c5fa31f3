import type { Id } from '../kinds';

/** The potential that suits a hero best. */
export interface PotentialRec {
  RecArray: Id<'ItemData'>[];
}
