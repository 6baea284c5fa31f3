/*
 * Replaces the source and the row class; the red point number follows by itself, since the parent
 * reads it through the static initDataCC.
 */
import { type Bound, toServers } from './bind';
import { GuildDishShopKFItem } from './GuildDishShopKFItem';
import { GuildDishShopView } from './GuildDishShopView';

/** The same at the feast of several servers. */
export class GuildDishShopKFView extends GuildDishShopView {
  static override initDataCC(): Bound {
    return toServers();
  }

  protected override getItem(): typeof GuildDishShopKFItem {
    return GuildDishShopKFItem;
  }
}
