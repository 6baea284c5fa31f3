/*
 * Puts the chest bar on a task page, gives it the icon of the page's type once, and refreshes it
 * on the chest event of that type.
 */
import type { Parts } from '../../engine';
import { TaskHelper } from './TaskHelper';
import { TaskModel } from './TaskModel';
import { TaskPage, taskPage } from './TaskPage';

const skin = { ...taskPage(160), chestBar: { is: 'ActiveBoxProgressBar' } } satisfies Parts;

/** The tasks of a day or a week, below their chests. */
export abstract class ChestTaskPage extends TaskPage<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    this.ui.chestBar.setIconImg(TaskHelper.getPointIcon(this.taskType));
    super.onAdded();
    this.refreshOn(this.showChests, ...TaskModel.ins().on(TaskHelper.getChestEvent(this.taskType)));
  }

  /**
   * A new object each time; the bar reads the points from the model itself.
   */
  private showChests() {
    this.ui.chestBar.data = { taskType: this.taskType };
  }
}
