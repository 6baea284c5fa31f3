/*
 * Turns a task into a row with text, progress and rewards. READY and TAKEN set one flag each, and
 * any other status leaves both false; claiming asks for the reward by Id, TaskSubId and TaskType.
 */
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import { TaskCtrl } from '../../welfare/task/TaskCtrl';
import { type Task, TaskStatus } from '../../welfare/task/TaskModel';

/** What climbing to a floor brings. */
export class TowerPassRewardItem extends GoalRow<Task> {
  protected goal(): Goal {
    const { Desc, CurProgress, MaxProgress, Rewards, Status } = this.data;
    return {
      text: Desc, progress: `${CurProgress}/${MaxProgress}`, rewards: Rewards,
      isReached: Status === TaskStatus.READY, isTaken: Status === TaskStatus.TAKEN,
    };
  }

  protected claim(): void {
    TaskCtrl.ins().requestTaskReward(this.data.Id, this.data.TaskSubId, this.data.TaskType);
  }
}
