import { GuildHeroItem } from '../../ui/head/GuildHeroItem';

/** A place in the team of a stronghold. Only who may fill it is asked to. */
export class LegionWarHeroItem extends GuildHeroItem {
  protected override dataChanged(): void {
    this.showAddIcon = !!this.hero?.showAddIcon;
    super.dataChanged();
  }
}
