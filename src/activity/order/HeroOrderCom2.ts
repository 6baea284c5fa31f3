/*
 * Lists the tasks that bring experience for an order, below a strip with the time left.
 * TaskListPane does the listing for the task type it is given; the sub-type serves to find the end
 * time in HeroOrderModel.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Vmgr } from '../../framework/view/ViewMgr';
import { full, onInk } from '../../ui/kit/look';
import { TaskListPane } from '../../welfare/task/TaskListPane';
import { HeroOrderModel } from './HeroOrderModel';

const skin = {
  self: { is: 'Self', ...full },
  strip: { is: 'Ink', left: 0, right: 0, top: 0, height: 44, parts: { labTime: { is: 'Label', ...onInk.note, midX: 0, midY: 0 } } },
  scroll: {
    is: 'ListBox', ...full, top: 52, empty: '暂无任务', parts: { list: { is: 'List', rowClass: 'BasicTaskItem', column: { gap: 10 } } },
  },
} satisfies Parts;

/** The tasks that fill an order. */
export class HeroOrderCom2 extends TaskListPane<typeof skin> {
  static override skin: object = skin;

  /**
   * Takes the same four places as the pane of grades, though the second one is a task type here.
   */
  constructor(_themeId: number, taskType: number, _tabNo: number, private readonly subType: number) {
    super(taskType);
  }

  override onAdded(): void {
    super.onAdded();
    // Without a record the end time is 0. It is read when the pane is added, so the order should
    // have been loaded before.
    const { act_endtime = 0 } = HeroOrderModel.ins().getData(this.subType) ?? {};
    showTimeLeft(this.ui.labTime, act_endtime, { words: Lang.HEROORDER_TASKS_END });
    // Something may be done in the window that opens.
    this.addEUIEvent(Vmgr, 'open', () => this.ask());
  }
}
