import type { Id } from '../kinds';

/** The days of the sign-in of merged servers. */
export interface MergeSignData {
  RewardNo: Id<'RewardData'>;
}
