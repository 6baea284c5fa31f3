import type { ById, Int } from '../kinds';

/** The stars of magic wares, and the steps between them. */
export interface MagicUpStar {
  /** Of what a ware adds at first, on top of its level. */
  Percent: Int;
  /** So many of its fragments the next step costs; none at the last. */
  ChipCnt?: Int;
}

export type Table = ById<ById<MagicUpStar>>;
