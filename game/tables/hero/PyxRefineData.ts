import type { ById, Int } from '../kinds';

/** What refining holy equipment costs. */
export interface PyxRefineData {
  NeedCnt: Int;
}

/** By item, then by the degree that it has then. */
export type Table = ById<ById<PyxRefineData>>;
