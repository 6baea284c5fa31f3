import type { Art, Id, Int } from '../kinds';

/** The orders whose points come from elsewhere, by their type. */
export interface RewardOrderUnlockData {
  /** The seconds from the beginning of a round to the next one. */
  ResetTime: Int;
  /** Levels are sold when no more seconds are left, each for so many diamonds. */
  BuyTimeLimit: Int;
  LvPrice: Int;
  /** The points from level to level. */
  Gap: Int;
  /** What comes with the high side at once. */
  BuyRewardNo: Id<'RewardData'>;
  OrderTitle: Art<'img_biaoti_{}_png', string>;
  OrderName: string;
}

export type KeyArt = 'ui2/welfare/reward_order_{}.jpg';
