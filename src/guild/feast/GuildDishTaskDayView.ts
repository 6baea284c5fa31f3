/*
 * Sets up the task list with number 70. Red point and visibility are static, so they can be read
 * from the class before a pane is made.
 */
import { Conf } from '../../framework/config/Conf';
import { TaskListPane } from '../../welfare/task/TaskListPane';
import { GuildDishModel } from './GuildDishModel';

/** The tasks of a day of the feast. */
export class GuildDishTaskDayView extends TaskListPane {
  static readonly titleSource: string = '每日任务';

  constructor() {
    super(70);
  }

  static get redPointNum(): readonly number[] {
    return [Conf.GluttonFeastBase.DailyTaskRedNo];
  }

  static canShow(): boolean {
    return GuildDishModel.ins().isShown;
  }
}
