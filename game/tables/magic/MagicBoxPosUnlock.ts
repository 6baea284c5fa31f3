import type { Id, Int } from '../kinds';

/** The places of the box: what opens them. */
export interface MagicBoxPosUnlock {
  UnLockItemNo: Id<'ItemData'>;
  UnLockItemCnt: Int;
  /** The level of the role, the number of wares, and their levels together. */
  Level: Int;
  MagicNum: Int;
  MagicTotalLv: Int;
  /** What each of the three pays once. */
  RewardNo: [Id<'RewardData'>, Id<'RewardData'>, Id<'RewardData'>];
}
