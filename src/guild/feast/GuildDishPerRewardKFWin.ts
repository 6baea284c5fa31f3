import { type Bound, toServers } from './bind';
import { GuildDishPerRewardWin } from './GuildDishPerRewardWin';

/** The same at the feast of several servers. */
export class GuildDishPerRewardKFWin extends GuildDishPerRewardWin {
  protected override initDataCC(): Bound {
    return toServers();
  }
}
