import type { Id, Int } from '../kinds';

/** Fights by appointment. */
export interface LaunchBattleBase {
  /** So many invitations can be sent a day. */
  MaxBattleCnt: Int;
  /** So many matches has each player at once. */
  RoleBattleCnt: Int;
  /** What an invitation takes. */
  NeedItemNo: Id<'ItemData'>;
  NeedItemCnt: Int;
  /** It is sold for diamonds, and in a pack for real money. */
  QuickBuyId: Id<'ShopQuickBuyData'>;
  BuyChongZhiId: Id<'PayData'>;
  BuyRewardNo: Id<'RewardData'>;
  /** What a lot brings. */
  LotteryReward: Id<'RewardData'>;
}

export type Table = LaunchBattleBase;
