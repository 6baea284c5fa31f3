/*
 * Takes the red point number and the condition for showing from the other feast, while the title
 * and the list number 71 stay the parent's.
 */
import { Conf } from '../../framework/config/Conf';
import { GuildDishKFModel } from './GuildDishKFModel';
import { GuildDishTaskPhaseView } from './GuildDishTaskPhaseView';

/** The same at the feast of several servers. */
export class GuildDishTaskPhaseKFView extends GuildDishTaskPhaseView {
  static override get redPointNum(): readonly number[] {
    return [Conf.CGluttonFeastBase.TaskRedNo];
  }

  static override canShow(): boolean {
    return GuildDishKFModel.ins().isShown;
  }
}
