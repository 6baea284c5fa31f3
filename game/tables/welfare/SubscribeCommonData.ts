import type { Id } from '../kinds';

/** What the first subscription brings, once. */
export interface SubscribeCommon {
  RewardNo: Id<'RewardData'>;
}

export type Table = SubscribeCommon;
