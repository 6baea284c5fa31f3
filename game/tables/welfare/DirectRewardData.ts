import type { ById, Id } from '../kinds';

/** Gifts that are bought at once. */
export interface DirectRewardData {
  Name: string;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<DirectRewardData>;
