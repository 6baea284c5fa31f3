import { type Bound, toServers } from './bind';
import { GuildDishGXItem } from './GuildDishGXItem';

/** The same at the feast of several servers. */
export class GuildDishGXKFItem extends GuildDishGXItem {
  protected override initDataCC(): Bound {
    return toServers();
  }
}
