import type { ById, Id, Int } from '../kinds';

/** Tasks: each has one round or several. */
export interface TaskInfo {
  TaskType: Int;
  /** The heroes that it counts: of a career, and from a level on. */
  Hero?: { Career: Int; Grade: Int };
  TaskLv: ById<TaskRound>;
}

export interface TaskRound {
  Desc: string;
  MaxProgress: Int;
  Rewards: Id<'RewardData'>;
}
