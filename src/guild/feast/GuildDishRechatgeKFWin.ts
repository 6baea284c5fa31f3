import { type Bound, toServers } from './bind';
import { GuildDishRechatgeWin } from './GuildDishRechatgeWin';

/** The same at the feast of several servers. */
export class GuildDishRechatgeKFWin extends GuildDishRechatgeWin {
  protected override initDataCC(): Bound {
    return toServers();
  }
}
