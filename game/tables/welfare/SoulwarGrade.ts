import type { ById, Id } from '../kinds';

/** What the levels of an order bring in one of its rounds. */
export interface SoulwarGrade {
  Grade: ById<{ ComRewardNo: Id<'RewardData'>; HighRewardNo: Id<'RewardData'> }>;
}

/** By type of the order, then by round. */
export type Table = ById<ById<SoulwarGrade>>;
