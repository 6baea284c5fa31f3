import { type Bound, toTheme } from './bind';
import { GuildDishGXItem } from './GuildDishGXItem';

/** The same at the feast of a theme event. */
export class GuildDishGXZTItem extends GuildDishGXItem {
  protected override initDataCC(): Bound {
    return toTheme();
  }
}
