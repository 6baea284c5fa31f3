import { BaseController } from '../../framework/event/BaseController';
import { RewardModel } from '../../ui/reward/RewardModel';
import { TaskModel } from './TaskModel';

const IN_WINDOW = 1;

/** Tasks: asks how far they are, and takes what they bring. */
export class TaskCtrl extends BaseController<TaskModel> {
  constructor() {
    super(TaskModel.ins());
    this.listen(529, (body) => this.model.setTasks(body));
  }

  requestTaskInfo(type: number): void {
    this.send(121, { type }, (body) => this.model.setTasks(body));
  }

  requestTaskReward(id: number, lv: number, type: number): void {
    this.send(122, { id, lv, type }, (body) => {
      this.model.setTasks(body);
      RewardModel.ins().showRewardInfo(body.rinfo, IN_WINDOW);
    });
  }
}
