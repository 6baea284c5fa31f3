/*
 * Puts a press that takes all rewards of a task type beneath the task list. TaskListPane calls
 * showTasks on the task event of its type, and each call counts the ready tasks anew, so the
 * button comes and goes with the data.
 */
import type { Fits, Parts, Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { full } from '../../ui/kit/look';
import { TaskCtrl } from './TaskCtrl';
import { TaskListPane } from './TaskListPane';
import { TaskStatus } from './TaskModel';

/** A page of the task window; `top` is the room above its list. */
export const taskPage = (top: number) =>
  ({
    self: { is: 'Self', ...full },
    scroll: {
      is: 'ListBox', ...full, top, empty: '暂无任务', parts: { list: { is: 'List', rowClass: 'BasicTaskItem', column: { gap: 10 } } },
    },
    btnAll: { is: 'GoldButton', midX: 0, bottom: 4, width: 300, visible: false },
  }) satisfies Parts;

const BUTTON = 92;

/** Takes all rewards with one press where several wait. */
export abstract class TaskPage<S extends Fits<S> = any> extends TaskListPane<S> {
  static override skin: object = taskPage(0);

  override onAdded(): void {
    const { btnAll } = this.page;
    btnAll.label = Lang.HALFMON_HAS_BTN;
    this.addTouchEvent(btnAll, () => TaskCtrl.ins().requestAllTaskReward(this.taskType));
    super.onAdded();
  }

  protected override showTasks(): void {
    super.showTasks();
    const { btnAll, scroll } = this.page, ready = this.tasks.filter(({ Status }) => Status === TaskStatus.READY).length;
    btnAll.visible = btnAll.red = ready > 1;
    // While the button shows, the list ends 92 above the bottom to leave room for it; otherwise it
    // runs down to the edge.
    scroll.bottom = btnAll.visible ? BUTTON : 0;
  }

  private get page() {
    return this.ui as unknown as Ui<ReturnType<typeof taskPage>>;
  }
}
