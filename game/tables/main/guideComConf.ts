import type { Int } from '../kinds';

/** What the guide knows besides its steps. */
export interface GuideSettings {
  /** Seconds that the hint for a full rage stays, and the campaign levels that have it. */
  rageTime: number;
  showRageTip: Int[];
  /** While the guide runs, battles of the campaign can be skipped from behind this level on. */
  hidePause: Int;
}

export type Table = GuideSettings;
