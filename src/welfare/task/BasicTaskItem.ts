import type { Parts, Ui } from '../../engine';
import { Vmgr } from '../../framework/view/ViewMgr';
import { small } from '../../ui/kit/look';
import { type Goal, GoalRow, goalSkin } from '../../ui/reward/GoalRow';
import { TaskCtrl } from './TaskCtrl';
import { type Task, TaskStatus } from './TaskModel';

export const taskSkin = {
  ...goalSkin,
  btnGo: { is: 'BlueButton', ...small, right: 20, bottom: 26, label: '前 往' },
} satisfies Parts;

/** A task: leads to where it is done, and pays for it. */
export class BasicTaskItem extends GoalRow<Task> {
  static override skin: object = taskSkin;

  override get ui() {
    return super.ui as Ui<typeof taskSkin>;
  }

  protected override addEvents(): void {
    super.addEvents();
    this.addTouchEvent(this.ui.btnGo, () => this.go());
  }

  protected goal(): Goal {
    const { Desc, CurProgress, MaxProgress, Rewards, Status } = this.data;
    return {
      text: Desc, progress: `${CurProgress}/${MaxProgress}`, rewards: Rewards,
      isReached: Status === TaskStatus.READY, isTaken: Status === TaskStatus.TAKEN,
    };
  }

  protected claim(): void {
    const { Id, TaskSubId, TaskType } = this.data;
    TaskCtrl.ins().requestTaskReward(Id, TaskSubId, TaskType);
  }

  protected go(): void {
    Vmgr.jump2ViewById(this.data.JumpToView);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { btnGo, btnTake } = this.ui, { Status, JumpToView } = this.data;
    btnGo.visible = Status === TaskStatus.OPEN && JumpToView > 0;
    btnTake.visible &&= !btnGo.visible;
  }
}
