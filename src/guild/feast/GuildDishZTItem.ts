import { type Bound, toTheme } from './bind';
import { GuildDishItem } from './GuildDishItem';

/** The same at the feast of a theme event. */
export class GuildDishZTItem extends GuildDishItem {
  protected override initDataCC(): Bound {
    return toTheme();
  }
}
