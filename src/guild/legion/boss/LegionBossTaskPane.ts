import { TaskListPane } from '../../../welfare/task/TaskListPane';

export const LEGION_TASKS = 72;

/** The tasks of the legion's event. */
export class LegionBossTaskPane extends TaskListPane {
  constructor() {
    super(LEGION_TASKS);
  }
}
