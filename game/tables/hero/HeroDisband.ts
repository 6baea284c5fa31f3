import type { ById, Id } from '../kinds';

/** What heroes bring who are given back, by their star rank. */
export interface HeroDisband {
  GiveRewardNo: Id<'RewardData'>;
}

export type Table = ById<HeroDisband>;
