/*
 * Compares the bag with a config row's unlocking item; a missing row or item gives false, a
 * missing count means one.
 */
import { BagModel } from '../../../bag/BagModel';

interface Unlocked {
  ActivationItem?: number;
  ActivationItemNum?: number;
}

/** Has the player what unlocks it? */
export const mayActivate = ({ ActivationItem: item, ActivationItemNum: count = 1 }: Unlocked = {}): boolean =>
  !!item && BagModel.ins().getGoodsNumByNo(item) >= count;
