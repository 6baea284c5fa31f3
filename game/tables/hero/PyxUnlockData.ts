import type { Art, Id, Int } from '../kinds';

/** The holy weapons of the temple, by their numbers: what unlocks each, and where it stands there. */
export interface PyxUnlockData {
  ItemNo: Id<'ItemData'>;
  NeedCnt: Int;
  UnlockDes: string;
  /** What its grey picture is named after: the last figure counts. */
  Icon: Art<'icon/itemBig/{}.png'>;
  Scale: number;
  Pos: [Int, Int];
}
