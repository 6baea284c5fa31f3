import { TaskType } from './TaskHelper';
import { TaskPage } from './TaskPage';

/** What the player can achieve once, in several rounds. */
export class AchieTaskView extends TaskPage {
  constructor() {
    super(TaskType.ACHIEVEMENT);
  }
}
