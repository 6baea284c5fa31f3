import { GuildDishCtrl } from './GuildDishCtrl';
import { GuildDishZTModel } from './GuildDishZTModel';

/** The same for the feast of a theme event. */
export class GuildDishZTCtrl extends GuildDishCtrl {
  constructor() {
    super(GuildDishZTModel.ins());
  }

  protected override get place(): object {
    const { themeact_no, tab_no } = GuildDishZTModel.ins().place;
    return { themeact_no, tab_no };
  }
}
