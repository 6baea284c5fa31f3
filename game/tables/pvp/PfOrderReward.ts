import type { ById, Id, Int } from '../kinds';

/** What the levels of the order of all platforms bring. */
export interface PfOrderReward {
  /** What its page shows of it, and the price that is written beside. */
  ShowReward: Id<'RewardData'>;
  ShowMoney: Int;
  /** From 0 on. `IsNode` marks a level that is worth more than the others. */
  Grade: ById<{ ComRewardNo: Id<'RewardData'>; HighRewardNo: Id<'RewardData'>; IsNode?: Int }>;
}

export type Table = PfOrderReward;
