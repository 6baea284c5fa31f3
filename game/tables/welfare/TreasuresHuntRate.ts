import type { ById, Id, Int } from '../kinds';

/** What a hunt can bring, and how likely that is. Of the grand prizes only one can be drawn at a time. */
export interface TreasuresHuntRate {
  RewardTag: string;
  ItemNo: Id<'ItemData'>;
  ShowNum: Int;
  /** In percent. */
  RateDesc: string;
  GrandPrix?: Int;
}

/** By the kind of the hunt. */
export type Table = ById<ById<TreasuresHuntRate>>;
