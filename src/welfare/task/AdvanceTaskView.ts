/*
 * Splits the advance tasks over tabs and lists those of the chosen one. Each redraw counts every
 * tab anew from the model, then leaves the list itself to `TaskPage`, which gets its tasks through
 * the `tasks` getter. A newly chosen tab scrolls to the top and redraws.
 */
import type { Parts } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { type AdvanceSubTab, eAdvanceSubTabIcon } from './AdvanceTab';
import { TaskType } from './TaskHelper';
import { TaskInfoHelper } from './TaskInfoHelper';
import { type Task, TaskModel, TaskStatus } from './TaskModel';
import { TaskPage, taskPage } from './TaskPage';

const skin = {
  ...taskPage(172), tabs: { is: 'List', rowClass: 'AdvanceTab', midX: 0, top: 6, row: { gap: 12 } },
} satisfies Parts;

/** The first page shows all of them. */
const ALL = 0;

/** Tasks of the modes that come later, on pages by what they are about. */
export class AdvanceTaskView extends TaskPage<typeof skin> {
  static override skin: object = skin;

  constructor() {
    super(TaskType.ADVANCE);
  }

  override onAdded(): void {
    const { tabs, scroll } = this.ui;
    tabs.tapSound = SoundId.TAP;
    // A page has to be chosen before `super.onAdded()` runs; one chosen earlier is kept.
    if (tabs.selectedIndex < 0) tabs.selectedIndex = ALL;
    this.addEUIEvent(tabs, 'selected', () => {
      scroll.scrollY = 0;
      this.showTasks();
    });
    super.onAdded();
  }

  protected override get tasks(): readonly Task[] {
    return tasksOf(this.ui.tabs.selectedIndex);
  }

  protected override showTasks(): void {
    const { tabs } = this.ui, { selectedIndex } = tabs;
    tabs.rows.replaceAll(eAdvanceSubTabIcon.map((_, index): AdvanceSubTab => {
      const tasks = tasksOf(index);
      return { index, currProgress: shareOf(tasks), isRed: tasks.some(({ Status }) => Status === TaskStatus.READY) };
    }));
    // The index was read before the rows were replaced and is put back here; -1, for none, becomes
    // the first page.
    tabs.selectedIndex = Math.max(ALL, selectedIndex);
    super.showTasks();
  }
}

function tasksOf(page: number): readonly Task[] {
  const all = TaskModel.ins().getTaskList(TaskType.ADVANCE);
  return page > ALL ? all.filter(({ Id }) => TaskInfoHelper.getTask(Id)?.Group === page) : all;
}

/** How many of all their rounds are done. */
function shareOf(tasks: readonly Task[]): number {
  // An open round is not yet done, a ready one is, even before it is paid. Open at round 2 of 5
  // and open at round 1 of 1 give (1 + 0) / 6.
  const done = tasks.reduce((sum, { TaskSubId, Status }) => sum + TaskSubId - (Status === TaskStatus.OPEN ? 1 : 0), 0);
  return tasks.length ? done / tasks.reduce((sum, { rounds }) => sum + rounds, 0) : 0;
}
