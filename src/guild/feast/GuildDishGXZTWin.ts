import { type Bound, toTheme } from './bind';
import { GuildDishGXWin } from './GuildDishGXWin';
import { GuildDishGXZTItem } from './GuildDishGXZTItem';

/** The same at the feast of a theme event. */
export class GuildDishGXZTWin extends GuildDishGXWin {
  protected override initDataCC(): Bound {
    return toTheme();
  }

  override getGXItem(): typeof GuildDishGXZTItem {
    return GuildDishGXZTItem;
  }
}
