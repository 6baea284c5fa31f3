import type { sent } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { PassinvestModel } from '../invest/PassinvestModel';
import { TaskInfoHelper } from './TaskInfoHelper';
import { TaskModel } from './TaskModel';

/** Tasks: asks how far they are, and takes what they bring. */
export class TaskCtrl extends BaseController<TaskModel> {
  constructor() {
    super(TaskModel.ins());
    this.listen(603, (body) => this.model.setTasks(body));
    this.listen(529, (body) => this.model.updateTasks(body));
    this.listen(124, ({ id, lv }) => {
      const row = TaskInfoHelper.getTask(id), round = row?.TaskLv[lv];
      // After the battle the player hears what an investment pays for it.
      if (round && !PassinvestModel.ins().hearReached(row.TaskType, id)) Toast.popTask({ taskType: row.TaskType, text: round.Desc });
    });
  }

  requestTaskInfo(type: number): void {
    this.send(122, { type }, (body) => this.model.setTasks(body));
  }

  requestTaskReward(id: number, lv: number, type: number): void {
    this.send(121, { id, lv, type }, (body) => this.taken(body));
  }

  /** All of these, or none. */
  requestManyTaskReward(tasks: sent.task.One[]): void {
    this.send(2309, { tasks }, (body) => this.taken(body));
  }

  /** All that can be taken of a type. */
  requestAllTaskReward(type: number): void {
    this.send(2037, { type }, (body) => this.taken(body));
  }

  requestTaskChest(type: number, no: number): void {
    this.send(123, { type, no }, (body) => this.taken(body));
  }

  requestAllTaskChest(type: number): void {
    this.send(2036, { type }, (body) => this.taken(body));
  }

  private taken({ lists = [], rinfo }: sent.task.S2c_task_Rewards) {
    for (const list of lists) this.model.setTasks(list);
    RewardModel.ins().showRewardInfo(rinfo);
  }
}
