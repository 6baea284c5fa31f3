import type { Id, Int } from '../kinds';

/** Functions that the player can look forward to, by their numbers. */
export interface ActPreviewList {
  /** 1 keeps it out of the preview. */
  ShowType?: Int;
  /** Smaller ones come first. */
  Sort: Int;
  /** What can be won there; the first two are shown. */
  Reward?: Id<'RewardData'>;
  Tips?: string;
}

export type KeyArt = 'ui2/preview/preview_banner_{}.png';
