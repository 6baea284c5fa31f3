import { type Bound, toTheme } from './bind';
import { GuildDishLvRewardWin } from './GuildDishLvRewardWin';
import { GuildDishLvRewardZTItem } from './GuildDishLvRewardZTItem';

/** The same at the feast of a theme event. */
export class GuildDishLvRewardZTWin extends GuildDishLvRewardWin {
  override winName = '氛围奖励';

  protected override initDataCC(): Bound {
    return toTheme();
  }

  override getItem(): typeof GuildDishLvRewardZTItem {
    return GuildDishLvRewardZTItem;
  }
}
