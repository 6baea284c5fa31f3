import type { ById } from '../kinds';

/** Settings of the badges. */
export interface GoldBadgeBase {
  /** The names of the rarities, as styled texts. */
  RateName: ById<string>;
}

export type Table = GoldBadgeBase;
