import { type Bound, toTheme } from './bind';
import { GuildDishLvRewardItem } from './GuildDishLvRewardItem';

/** The same at the feast of a theme event. */
export class GuildDishLvRewardZTItem extends GuildDishLvRewardItem {
  protected override initDataCC(): Bound {
    return toTheme();
  }
}
