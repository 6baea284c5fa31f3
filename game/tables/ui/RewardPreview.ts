import type { ById, Int } from '../kinds';

/** One thing that a random reward can give. */
export interface RewardPreview {
  ItemName: string;
  ItemNum: Int;
  /** In percent. */
  Rate: number;
}

/** By the number of the preview, then by entry. */
export type Table = ById<ById<RewardPreview>>;
