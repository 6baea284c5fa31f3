import type { Id, Int } from '../kinds';

/** The god equipment that suits a hero best. */
export interface XinghunSuitRec {
  /** A piece for each of the four places. */
  RecArray: Id<'ItemData'>[];
  /** `Star` of those pieces. */
  SuitId: Int;
}
