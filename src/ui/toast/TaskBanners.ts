import { Tween } from '../../engine';
import { StageUtils } from '../../framework/view/StageUtils';
import { type TaskDone, TaskDoneCom } from './TaskDoneCom';

const COME = 1200;
const FADE = 800;
/** Kinds of tasks. The first is not worth a banner beside the others. */
const SMALL = 12;
const LARGE = [1, 3, 4];

/** Banners of tasks that are done, one after another. */
export class TaskBanners {
  private readonly list: TaskDone[] = [];
  private view: TaskDoneCom | null = null;

  add(task: TaskDone): void {
    if (task.taskType === SMALL && this.list.some(({ taskType }) => LARGE.includes(taskType))) return;
    this.list.push(task);
    if (this.list.length === 1) this.next();
  }

  private next() {
    const view = (this.view ??= new TaskDoneCom()).reset(this.list[0]!);
    StageUtils.ins().addToStage(view);
    Tween.of(view)
      .to({ offsetY: 0 }, COME, 'quintOut')
      .to({ alpha: 0 }, FADE, 'quintIn')
      .call(() => {
        this.list.shift();
        if (this.list.length) this.next();
        else view.removeSelf();
      });
  }
}
