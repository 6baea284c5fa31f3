import type { Id, Int } from '../kinds';

/** What the event with three goals brings: for coming on a second day, for a level of the campaign, for a monthly card, and for all three. */
export interface DabiaoActRewardType {
  SecondayReward: Id<'RewardData'>;
  PassReward: Id<'RewardData'>;
  MonthCardReward: Id<'RewardData'>;
  FinishReward: Id<'RewardData'>;
  /** The chapter of the campaign that must be won. */
  Chapter: Int;
}
