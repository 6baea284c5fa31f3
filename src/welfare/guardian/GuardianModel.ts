import type { guardian } from '../../../build/types/messages';
import type { GuardianData } from '../../../build/types/tables';
import { BaseModel } from '../../framework/event/BaseModel';
import { Conf } from '../../framework/config/Conf';
import { post } from '../../framework/event/marks';
import { TaskType } from '../task/TaskHelper';
import { TaskModel, TaskStatus } from '../task/TaskModel';

/** The guardian: a level for each set of tasks. */
export class GuardianModel extends BaseModel {
  /** Nothing before the server has told. */
  guardianData: guardian.S2c_guardian_ui | undefined;

  get curLv(): number {
    return this.guardianData?.lv ?? 0;
  }

  get maxLv(): number {
    return Object.keys(this.cfg).length;
  }

  /** What each level brings. */
  get cfg(): Readonly<Record<number, GuardianData>> {
    return Conf.GuardianData;
  }

  /** So many of his tasks are done. */
  get taskNum(): number {
    return TaskModel.ins().getTaskList(TaskType.GUARDIAN).filter(({ Status }) => Status !== TaskStatus.OPEN).length;
  }

  isMaxLv(): boolean {
    return this.curLv >= this.maxLv;
  }

  @post
  postMainUI(info: guardian.S2c_guardian_ui): void {
    this.guardianData = info;
  }

  @post
  postUpgrade(lv: number): void {
    this.guardianData = { lv };
  }
}
