import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { TaskCtrl } from '../../welfare/task/TaskCtrl';
import { TaskHelper } from '../../welfare/task/TaskHelper';
import { TaskModel } from '../../welfare/task/TaskModel';
import { TowerHelper } from './TowerHelper';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 880, title: '通关奖励', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, empty: '暂无奖励', parts: {
        list: { is: 'List', rowClass: 'TowerPassRewardItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** The rewards for climbing a tower. */
export class TowerPassRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(kind: number): void {
    super.open();
    const type = TowerHelper.getTowOpenConfByKind(kind)?.PassTaskType;
    if (!type) return;
    const show = () => this.ui.list.rows.replaceAll(TaskModel.ins().getTaskList(type));
    this.refreshOn(show, ...TaskModel.ins().on(TaskHelper.getTaskEvent(type)));
    TaskCtrl.ins().requestTaskInfo(type);
  }
}
