import { ArrayHeroItem } from '../ArrayHeroItem';

/** The same hero where the teams have no numbers. */
export class ArrayHeroItemNoTeam extends ArrayHeroItem {
  protected override dataChanged(): void {
    super.dataChanged();
    this.ui.badgeTeam.visible = false;
  }
}
