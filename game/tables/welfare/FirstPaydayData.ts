import type { ById, Id, Int } from '../kinds';

/** What the days after the first recharge bring. */
export interface FirstPaydayData {
  Day: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<FirstPaydayData>;
