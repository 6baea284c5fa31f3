import type { ById, Int } from '../kinds';

/** Where the card of a hero stands among the first three of a contest, by hero and fashion (0 for none). */
export interface Top3ShowData {
  PosOffset?: { BtmOffset: Int; HcOffset: Int };
  /** In percent. */
  Scale?: Int;
}

export type Table = ById<ById<Top3ShowData>>;
