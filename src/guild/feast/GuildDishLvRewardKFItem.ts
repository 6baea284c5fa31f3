import { type Bound, toServers } from './bind';
import { GuildDishLvRewardItem } from './GuildDishLvRewardItem';

/** The same at the feast of several servers. */
export class GuildDishLvRewardKFItem extends GuildDishLvRewardItem {
  protected override initDataCC(): Bound {
    return toServers();
  }
}
