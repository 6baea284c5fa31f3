import type { Id, Int } from '../kinds';

/** Goals of recharge with several levels. */
export interface ChongzhiTaskInfo {
  TaskType: Int;
  /** From the first level to the last. */
  TaskLv: {
    /** So much must be reached. */
    FIN: Int;
    TaskTitle: string;
    Rewards: Id<'RewardData'>;
  }[];
}
