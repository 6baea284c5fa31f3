import { type Bound, toTheme } from './bind';
import { GuildDishPerRewardWin } from './GuildDishPerRewardWin';

/** The same at the feast of a theme event. */
export class GuildDishPerRewardZTWin extends GuildDishPerRewardWin {
  protected override initDataCC(): Bound {
    return toTheme();
  }
}
