import type { ById, Id, Int } from '../kinds';

/** What the levels of an order bring in one of its rounds. */
export interface SoulwarGrade {
  /** `IsHigh` marks a level that is worth more than the others. */
  Grade: ById<{ ComRewardNo: Id<'RewardData'>; HighRewardNo: Id<'RewardData'>; IsHigh?: Int }>;
  /** What its page shows of it, and the price that is written beside. */
  ShowReward: Id<'RewardData'>;
  ShowMoney: Int;
}

/** By type of the order, then by round. */
export type Table = ById<ById<SoulwarGrade>>;
