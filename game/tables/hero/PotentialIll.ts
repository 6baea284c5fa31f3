import type { Id, Int } from '../kinds';

/** The arts that the book of arts shows. */
export interface PotentialIll {
  ItemNo: Id<'ItemData'>;
  /** 1: who exchanges the goods of a shop while it is there is asked first. */
  isRare?: Int;
}
