import type { Id, Int } from '../kinds';

/** What the slots of the hall cost, one after another: an item, or diamonds where the player has not enough of it. */
export interface JadeThroneSlotCnf {
  ItemNo: Id<'ItemData'>;
  ItemAmount: Int;
  Diamond: Int;
}
