/*
 * Sets up the task list with number 71. Red point and visibility are static, so they can be read
 * from the class before a pane is made.
 */
import { Conf } from '../../framework/config/Conf';
import { TaskListPane } from '../../welfare/task/TaskListPane';
import { GuildDishModel } from './GuildDishModel';

/** Those that last as long as the feast. */
export class GuildDishTaskPhaseView extends TaskListPane {
  static readonly titleSource: string = '阶段任务';

  constructor() {
    super(71);
  }

  static get redPointNum(): readonly number[] {
    return [Conf.GluttonFeastBase.TaskRedNo];
  }

  static canShow(): boolean {
    return GuildDishModel.ins().isShown;
  }
}
