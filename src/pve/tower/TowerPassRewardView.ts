/*
 * Lists the tasks for climbing one kind of tower, in rows that are filled from TaskModel whenever
 * that task type reports a change.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { TaskCtrl } from '../../welfare/task/TaskCtrl';
import { TaskHelper } from '../../welfare/task/TaskHelper';
import { TaskModel } from '../../welfare/task/TaskModel';
import { listWindow } from '../../ui/kit/listWindow';
import { TowerHelper } from './TowerHelper';

const skin = listWindow('通关奖励', 880, 'BasicTaskItem', '暂无奖励');

/** The rewards for climbing a tower. */
export class TowerPassRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(kind: number): void {
    super.open();
    const type = TowerHelper.getTowOpenConfByKind(kind)?.PassTaskType;
    // A kind without a task type leaves the list unfilled and asks for nothing.
    if (!type) return;
    const show = () => this.ui.list.rows.replaceAll(TaskModel.ins().getTaskList(type));
    // Listening starts before the request, so that its answer is not missed.
    this.refreshOn(show, ...TaskModel.ins().on(TaskHelper.getTaskEvent(type)));
    TaskCtrl.ins().requestTaskInfo(type);
  }
}
