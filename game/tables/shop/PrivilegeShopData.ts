import type { Id, Int } from '../kinds';

/** What can be bought for a time. */
export interface PrivilegeShopData {
  Rank: Int;
  Name2: string;
  Txt: string;
  RewardNo: Id<'RewardData'>;
  /** The tag on its row; 1 for those that last. */
  Kind: Int;
  /** The price in diamonds, or else what is bought with money. */
  YuanBao?: Int;
  ChongZhiID?: Id<'PayData'>;
  /** How many seconds it lasts. */
  Time: Int;
}
