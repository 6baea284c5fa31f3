import type { Parts, Ui } from '../../engine';
import { TaskListPane } from '../task/TaskListPane';

const skin = {
  self: { is: 'Self', percentWidth: 100, column: { gap: 8 } },
  heading: { is: 'Heading', percentWidth: 100 },
  list: { is: 'List', percentWidth: 100, rowClass: 'SpiritTaskItemView', column: { gap: 8 } },
} satisfies Parts;

const titles: Readonly<Record<number, string>> = { 44: '日常历练', 45: '高阶挑战' };

/** The tasks of a type that fill the order of spirits, below a heading. */
export class SpiritTaskView extends TaskListPane {
  static override skin: object = skin;

  override get ui() {
    return super.ui as Ui<typeof skin>;
  }

  override onAdded(): void {
    this.ui.heading.text = titles[this.taskType] ?? '';
    super.onAdded();
  }
}
