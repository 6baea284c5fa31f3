import type { ById, Id, Int } from '../kinds';

/** What heroes bring who are set back to their first star rank, by the one that they have, and what that costs. */
export interface HeroBack {
  GiveRewardNo: Id<'RewardData'>;
  /** In diamonds. */
  CostYuanBao?: Int;
  /** The first one is the price where no diamonds are. */
  CostItem?: { ItemNo: Id<'ItemData'>; Amount: Int }[];
}

export type Table = ById<HeroBack>;
