import { GuildHeroItem } from './GuildHeroItem';

/** A place in a line-up that can only be looked at. */
export class GuildRelicHeroItem extends GuildHeroItem {
  override showAddIcon = false;
}
