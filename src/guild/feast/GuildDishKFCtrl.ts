import { GuildDishCtrl } from './GuildDishCtrl';
import { GuildDishKFModel } from './GuildDishKFModel';

/** The same for the feast of several servers. */
export class GuildDishKFCtrl extends GuildDishCtrl {
  constructor() {
    super(GuildDishKFModel.ins());
  }
}
