import type { ById, Id } from '../kinds';

/** What heroes bring who are set back to their first star rank, by the one that they have. */
export interface HeroBack {
  GiveRewardNo: Id<'RewardData'>;
}

export type Table = ById<HeroBack>;
