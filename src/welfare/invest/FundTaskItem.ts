/*
 * Shows one day of a running fund as a row with its rewards, its button and the time that is left.
 * `goal` translates the task into the terms of `GoalRow`, and `claim` sends the request for the
 * reward. `dataChanged` adds what is particular to funds.
 */
import type { Picture } from '../../engine';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import { TaskCtrl } from '../task/TaskCtrl';
import { type Task, TaskStatus } from '../task/TaskModel';

interface FundTask {
  readonly task: Task;
  readonly isSpecial: boolean;
}

/** The reward of a day of a fund that runs. */
export class FundTaskItem extends GoalRow<FundTask> {
  protected goal(): Goal {
    const { Desc, Rewards, Status } = this.data.task;
    // A task that is neither ready nor taken gives false twice, which is a day still to come.
    return { text: Desc, rewards: Rewards, isReached: Status === TaskStatus.READY, isTaken: Status === TaskStatus.TAKEN };
  }

  protected claim(): void {
    const { Id, TaskSubId, TaskType } = this.data.task;
    TaskCtrl.ins().requestTaskReward(Id, TaskSubId, TaskType);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { task: { LeftTime, TaskType }, isSpecial } = this.data;
    this.part<Picture>('imgBack')!.source = isSpecial ? 'kit/row-own' : 'kit/row';
    const done = () => TaskCtrl.ins().requestTaskInfo(TaskType);
    // Spreading a `LeftTime` of 0 or undefined adds nothing, so `done` is passed only while there
    // is time to wait for. When that has run out, `done` asks for the tasks of this type again,
    // which brings the new status.
    showTimeLeft(this.ui.labCount, LeftTime, { words: '{0}后可领取', ...(LeftTime && { done }) });
    ItemRendererEffect.pullDownAuto(this);
  }
}
