import type { ById, ByName, Int } from '../kinds';

/** A level of a circle of bones. */
export interface Ncircle_UpCircle {
  /** What the next level takes; the last one has none. */
  TotalExp?: Int;
  SubCash?: Int;
  /** What the heroes of its career have from it. */
  Attrs: ByName<number>;
}

/** By circle and level. */
export type Table = ById<ById<Ncircle_UpCircle>>;
