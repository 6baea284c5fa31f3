import { TaskInfoHelper, type TaskRound } from '../../welfare/task/TaskInfoHelper';

/** What the tables say of the rewards for climbing. */
export class TowerPassRewardConfigsHelper {
  /** The row of a task among those of its type. */
  static getTowerPassRewardTaskNo(id: number, type: number): TaskRound | undefined {
    return TaskInfoHelper.getTaskInfoByTypeConf(type)?.[id];
  }
}
