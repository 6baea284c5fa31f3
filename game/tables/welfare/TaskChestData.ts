import type { ById, Id, Int } from '../kinds';

/** The chests that tasks fill. */
export interface TaskChestData {
  Points: Int;
  RewardNo: Id<'RewardData'>;
}

/** By type of the tasks, then by chest. */
export type Table = ById<ById<TaskChestData>>;
