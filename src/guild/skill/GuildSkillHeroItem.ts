import { AvatarItemBigView } from '../../ui/head/AvatarItemBigView';
import type { HeroHead } from '../../ui/head/HeroHead';

export interface GuildSkillHeroItemInfo extends HeroHead {
  isHas: boolean;
}

/** A hero whom the wheel strengthens; grey while the player does not have him. */
export class GuildSkillHeroItem extends AvatarItemBigView {
  protected override dataChanged(): void {
    super.dataChanged();
    this.heroLvLabVisibel = false;
    this.setGrayHeroIcon(!(this.data as GuildSkillHeroItemInfo | null)?.isHas);
  }
}
