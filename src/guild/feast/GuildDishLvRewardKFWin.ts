/*
 * Binds the window of pot levels to the feast of several servers.
 */
import { type Bound, toServers } from './bind';
import { GuildDishLvRewardKFItem } from './GuildDishLvRewardKFItem';
import { GuildDishLvRewardWin } from './GuildDishLvRewardWin';

/** The same at the feast of several servers. */
export class GuildDishLvRewardKFWin extends GuildDishLvRewardWin {
  protected override initDataCC(): Bound {
    return toServers();
  }

  /**
   * These rows claim from the same feast as the window.
   */
  override getItem(): typeof GuildDishLvRewardKFItem {
    return GuildDishLvRewardKFItem;
  }
}
