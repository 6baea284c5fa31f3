import type { Id } from '../kinds';

/** What a player gets who has bought both monthly funds. */
export interface FundDabiaoData {
  /** What the funds themselves bring. */
  Fund1: Id<'RewardData'>;
  Fund2: Id<'RewardData'>;
  /** For both, once, and each day. */
  RewardNo: Id<'RewardData'>;
  DailyRewardNo: Id<'RewardData'>;
}
