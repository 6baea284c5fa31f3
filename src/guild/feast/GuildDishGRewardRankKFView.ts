import { type Bound, toServers } from './bind';
import { GuildDishGRewardRankView } from './GuildDishGRewardRankView';

/** The same at the feast of several servers. */
export class GuildDishGRewardRankKFView extends GuildDishGRewardRankView {
  protected override initDataCC(): Bound {
    return toServers();
  }
}
