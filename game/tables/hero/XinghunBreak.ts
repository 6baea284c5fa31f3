import type { Id, Int } from '../kinds';

/** What a piece of god equipment becomes that stands at its highest level. */
export interface XinghunBreak {
  SecItemNo: Id<'ItemData'>;
  Cash: Int;
  ItemNo: Id<'ItemData'>;
  ItemCnt: Int;
}
