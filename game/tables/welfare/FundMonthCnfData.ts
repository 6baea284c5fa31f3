import type { Id } from '../kinds';

/** The monthly funds. Their daily rewards are tasks. */
export interface FundMonthCnfData {
  Name: string;
  ChongZhiId: Id<'PayData'>;
  /** How much it brings in all of what it is known for. */
  RewardNo: Id<'RewardData'>;
  /** All that it brings. */
  ShowRewardNo: Id<'RewardData'>;
  /** Styled; its link leads to the monthly cards. */
  Rule: string;
  /** The days that bring more. */
  TaskSpecial: Id<'TaskInfo'>[];
}

export type KeyArt = 'ui2/welfare/fund_month_{}.jpg';
