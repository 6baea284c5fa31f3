import { type Bound, toServers } from './bind';
import { GuildDishGRankView } from './GuildDishGRankView';

/** The same at the feast of several servers. */
export class GuildDishGRankKFView extends GuildDishGRankView {
  protected override initDataCC(): Bound {
    return toServers();
  }
}
