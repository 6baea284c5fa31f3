import type { Id, Int } from '../kinds';

/** What the heat of the peak championship brings to all, step by step. */
export interface PlatformWarHeatTask {
  HeatVal: Int;
  RewardNo: Id<'RewardData'>;
}
