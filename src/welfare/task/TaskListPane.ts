import type { Fits, List, Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { GameSceneModel } from '../../role/GameSceneModel';
import { full } from '../../ui/kit/look';
import { TaskCtrl } from './TaskCtrl';
import { TaskHelper } from './TaskHelper';
import { type Task, TaskModel } from './TaskModel';

const skin = {
  self: { is: 'Self', ...full },
  scroll: {
    is: 'ListBox', ...full, empty: '暂无任务', parts: { list: { is: 'List', rowClass: 'BasicTaskItem', column: { gap: 10 } } },
  },
} satisfies Parts;

/** The tasks of a type, as they are now. A pane with a skin of its own has a `list` in it. */
export class TaskListPane<S extends Fits<S> = any> extends BaseTabPane<S> {
  static override skin: object = skin;

  constructor(protected readonly taskType: number) {
    super();
  }

  override onAdded(): void {
    this.refreshOn(this.showTasks, ...TaskModel.ins().on(TaskHelper.getTaskEvent(this.taskType)));
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
  }

  protected get tasks(): readonly Task[] {
    return TaskModel.ins().getTaskList(this.taskType);
  }

  protected ask(): void {
    TaskCtrl.ins().requestTaskInfo(this.taskType);
  }

  protected showTasks(): void {
    const { tasks } = this;
    // Nothing is known before the first answer.
    if (tasks.length) this.fillList(this.part<List>('list')!, tasks);
  }
}
