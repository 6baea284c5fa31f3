import { GuildRelicHeroItem } from '../../ui/head/GuildRelicHeroItem';

/** A hero in the line-up of a team, with his level in full size. */
export class TeamAreHeroItem extends GuildRelicHeroItem {
  protected override dataChanged(): void {
    super.dataChanged();
    this.setChampionNum(1);
  }
}
