import type { ById, Id, Int } from '../kinds';

/** Tasks: each has one round or several. */
export interface TaskInfo {
  TaskType: Int;
  TaskLv: ById<TaskRound>;
}

export interface TaskRound {
  Desc: string;
  MaxProgress: Int;
  Rewards: Id<'RewardData'>;
}
