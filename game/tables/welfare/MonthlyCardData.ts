import type { Id, Int } from '../kinds';

/** The monthly cards. */
export interface MonthlyCardData {
  Name: string;
  /** The reward of each day. */
  DayReward: Id<'RewardData'>;
  /** So much must be paid for it, in yuan. */
  AccuChongZhiMoney: Int;
}

export type KeyArt = 'ui2/welfare/month_card_{}.jpg';
