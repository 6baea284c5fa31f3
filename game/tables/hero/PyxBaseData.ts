import type { Int } from '../kinds';

/** What holds for all holy equipment. */
export interface PyxBaseData {
  /** Diamonds for each degree of refining that is taken back. */
  DelRefineNeedYuanbo: Int;
  /** The stars that it needs to be refined. */
  RefineStar: Int;
}

export type Table = PyxBaseData;
