import { ChestTaskPage } from './ChestTaskPage';
import { TaskType } from './TaskHelper';

/** The tasks of the day. */
export class DayTaskView extends ChestTaskPage {
  constructor() {
    super(TaskType.DAY);
  }
}
