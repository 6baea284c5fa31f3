import type { Id } from '../kinds';

/** What holds for the whole trial of the brave. */
export interface BraveFightBaseCfg {
  /** What it is praised with. */
  ShowRewardNo: Id<'RewardData'>;
}

export type Table = BraveFightBaseCfg;
