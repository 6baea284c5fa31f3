import type { ById, ByName, Id, Int } from '../kinds';

/** A level of a life rune. */
export interface LifeRuneGrade {
  /** What it costs to come there; the first one activates it. */
  NeedItem: { ItemNo: Id<'ItemData'>; ItemCnt: Int }[];
  /** Diamonds for exchanging it, and for setting it back. */
  Exchange: Int;
  Reset: Int;
  Attrs: ByName<number>;
  /** What stands in the text of the rune, and what it is in battle. */
  Value: Int;
  Effect: ByName<number>;
}

/** By way of rising, then by level. */
export type Table = ById<ById<LifeRuneGrade>>;
