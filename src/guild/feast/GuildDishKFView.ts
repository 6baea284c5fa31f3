/*
 * Binds the main pane to the feast of several servers.
 */
import { type Bound, toServers } from './bind';
import { GuildDishKFItem } from './GuildDishKFItem';
import { GuildDishRollNoticeKFItem } from './GuildDishRollNoticeKFItem';
import { GuildDishView } from './GuildDishView';

/** The same at the feast of several servers. */
export class GuildDishKFView extends GuildDishView {
  /**
   * Static, unlike in the row classes, so the binding belongs to the class and `getItem` and
   * `getRollItem` must be changed along with it.
   */
  static override initDataCC(): Bound {
    return toServers();
  }

  protected override getItem(): typeof GuildDishKFItem {
    return GuildDishKFItem;
  }

  protected override getRollItem(): typeof GuildDishRollNoticeKFItem {
    return GuildDishRollNoticeKFItem;
  }
}
