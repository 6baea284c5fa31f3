/*
 * Takes the red point number and the condition for showing from the other feast, while the title
 * and the list number 70 stay the parent's.
 */
import { Conf } from '../../framework/config/Conf';
import { GuildDishKFModel } from './GuildDishKFModel';
import { GuildDishTaskDayView } from './GuildDishTaskDayView';

/** The same at the feast of several servers. */
export class GuildDishTaskDayKFView extends GuildDishTaskDayView {
  static override get redPointNum(): readonly number[] {
    return [Conf.CGluttonFeastBase.DailyTaskRedNo];
  }

  static override canShow(): boolean {
    return GuildDishKFModel.ins().isShown;
  }
}
