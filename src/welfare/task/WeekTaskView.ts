import { ChestTaskPage } from './ChestTaskPage';
import { TaskType } from './TaskHelper';

/** The tasks of the week. */
export class WeekTaskView extends ChestTaskPage {
  constructor() {
    super(TaskType.WEEK);
  }
}
