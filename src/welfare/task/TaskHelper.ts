/** The types of tasks that this service knows by name. */
export const TaskType = { DAY: 1, WEEK: 2, ACHIEVEMENT: 3, ADVANCE: 4, GUARDIAN: 12, FREE_PURCHASE: 13 } as const;

/** The events of the tasks. */
export class TaskHelper {
  /** What `TaskModel` raises when the tasks of a type change. */
  static getTaskEvent(type: number): string {
    return `TASK_${type}`;
  }

  /** The picture of what a type gathers for its chests. */
  static getPointIcon(type: number): string {
    return type === TaskType.WEEK ? 'img_renwu_huoyuedi2_png' : 'img_renwu_huoyuedi_png';
  }

  /** The same for their chests; only what is done anew each day and each week has some. */
  static getChestEvent(type: number): string {
    return type === TaskType.WEEK ? 'REFRESH_WEEK_BOX_STATUS' : 'REFRESH_DAY_BOX_STATUS';
  }
}
