import { GuildHeroItem } from '../../ui/head/GuildHeroItem';

/** A hero of somebody else's team. */
export class RelicHeroItem extends GuildHeroItem {
  override showAddIcon = false;
}
