import { type Bound, toServers } from './bind';
import { GuildDishGXKFItem } from './GuildDishGXKFItem';
import { GuildDishGXWin } from './GuildDishGXWin';

/** The same at the feast of several servers. */
export class GuildDishGXKFWin extends GuildDishGXWin {
  protected override initDataCC(): Bound {
    return toServers();
  }

  override getGXItem(): typeof GuildDishGXKFItem {
    return GuildDishGXKFItem;
  }
}
