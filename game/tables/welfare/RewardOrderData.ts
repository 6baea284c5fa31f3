import type { ById, Id, Int } from '../kinds';

/** What the levels of an order bring in one of its rounds. */
export interface RewardOrderData {
  /** From 0 on. */
  TaskId: ById<OrderLevel>;
  /** What its page shows of it, and the price that is written beside. */
  ShowReward: Id<'RewardData'>;
  ShowMoney: Int;
}

export interface OrderLevel {
  /** The points at which it is reached. */
  Condition: Int;
  RewardNo: Id<'RewardData'>;
  HighRewardNo: Id<'RewardData'>;
  /** 1: worth more than the others. */
  IsHight?: Int;
}

/** By type of the order, then by round. */
export type Table = ById<ById<RewardOrderData>>;
