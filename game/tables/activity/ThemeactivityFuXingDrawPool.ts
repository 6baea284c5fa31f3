import type { ById, Id, Int } from '../kinds';

/** A prize of the blessing star. */
export interface ThemeactivityFuXingDrawPool {
  ItemNo: Id<'ItemData'>;
  ItemCnt: Int;
  /** In hundredths of a percent. */
  Rate: Int;
  /** 1: it floats around the star. */
  isshow?: Int;
}

/** By the number of a pool less one. */
export type Table = ById<ThemeactivityFuXingDrawPool[]>;
