import type { Int } from '../kinds';

/** Functions that the player can look forward to, by their numbers. */
export interface ActPreviewList {
  /** 1 keeps it out of the preview. */
  ShowType?: Int;
  /** Smaller ones come first. */
  Sort: Int;
  /** What the player gets when it opens. */
  Reward?: Int;
  Tips?: string;
}
