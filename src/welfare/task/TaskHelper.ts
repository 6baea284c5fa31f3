/** The events of the tasks. */
export class TaskHelper {
  /** What `TaskModel` raises when the tasks of a type change. */
  static getTaskEvent(type: number): string {
    return `TASK_${type}`;
  }
}
