import type { Id, Int } from '../kinds';

/** What the sky crack's shop sells for its coins. */
export interface SkyCrackShop {
  ItemNo: Id<'ItemData'>;
  Cnt: Int;
  Price: Int;
  /** So often in a period. */
  Limit: Int;
}
