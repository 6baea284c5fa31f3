import type { Id, Int } from '../kinds';

/** What the levels of the increase cost. */
export interface JadeThroneEnhanceCnf {
  ItemNo: Id<'ItemData'>;
  ItemAmount: Int;
  Cash: Int;
}
