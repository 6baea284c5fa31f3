import type { Id, Int } from '../kinds';

/** The star domain. */
export interface SearchStarCfg {
  /** So many draws a day. */
  SearchCnt: Int;
  ConsumeItemNo: Id<'ItemData'>;
}

export type Table = SearchStarCfg;
