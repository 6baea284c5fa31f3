import { type Bound, toServers } from './bind';
import { GuildDishItem } from './GuildDishItem';

/** The same at the feast of several servers. */
export class GuildDishKFItem extends GuildDishItem {
  protected override initDataCC(): Bound {
    return toServers();
  }
}
