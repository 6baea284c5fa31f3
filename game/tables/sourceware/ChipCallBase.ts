import type { Id, Int } from '../kinds';

/** The research of chips. */
export interface ChipCallBase {
  /** What a draw costs that isn't free. */
  ItemNo: Id<'ItemData'>;
  ItemCnt: Int;
  /** So many free draws, every so many seconds. */
  FreeCnt: Int;
  FreeTime: Int;
  /** What one draw gives. */
  RewardNo: Id<'RewardData'>;
}

export type Table = ChipCallBase;
