import type { Int } from '../kinds';

/** What holds for all circles of bones. */
export interface Ncircle_Base {
  /** One press chooses nothing that is rarer. */
  MaxRareQS: Int;
  /** The last place of a circle opens at this level of it. */
  SpecialGrade: Int;
  /** So many other bones go when one rises by a star. */
  RaiseCnt: Int;
}

export type Table = Ncircle_Base;
