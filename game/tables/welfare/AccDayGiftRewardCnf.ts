import type { ById, Id, Int } from '../kinds';

/** What a day brings on which so many diamonds were bought. */
export interface AccDayGiftRewardCnf {
  /** May be styled. */
  TaskDesc: string;
  /** 1 for a golden row. */
  ItemBg?: Int;
  RewardNo: Id<'RewardData'>;
}

/** By day, then by the diamonds. */
export type Table = ById<ById<AccDayGiftRewardCnf>>;
