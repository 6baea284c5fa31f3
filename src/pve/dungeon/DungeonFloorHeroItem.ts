import { GuildHeroItem } from '../../ui/head/GuildHeroItem';

/** A place of the party. */
export class DungeonFloorHeroItem extends GuildHeroItem {
  override showAddIcon = false;

  protected override dataChanged(): void {
    super.dataChanged();
    this.ui.groupChoose.visible = false;
  }
}
