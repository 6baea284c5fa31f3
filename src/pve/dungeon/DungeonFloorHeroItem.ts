import { GuildHeroItem } from '../../ui/head/GuildHeroItem';

/** An empty one is chosen from the heroes below. */
const EMPTY = { source: 'icon/funcicons/heroes.png', width: 64, height: 64, alpha: 0.45 } as const;

/** A place of the party. */
export class DungeonFloorHeroItem extends GuildHeroItem {
  protected override built(): void {
    super.built();
    const { imgPlace, imgAdd } = this.ui;
    imgPlace.source = 'kit/row-ink';
    Object.assign(imgAdd, EMPTY);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.ui.groupChoose.visible = false;
  }
}
