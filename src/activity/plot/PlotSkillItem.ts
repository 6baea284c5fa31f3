import { HeroDetailSkillItem } from '../../hero/state/HeroDetailSkillItem';
import { HeroItemInfo } from '../../records/HeroItemInfo';

/** A skill of a story's hero, as if he had come to the end of his way. */
export class PlotSkillItem extends HeroDetailSkillItem {
  protected override get hero(): HeroItemInfo {
    return Object.assign(new HeroItemInfo(this.data.heroId), { Grade: 999, Rare: 99 });
  }

  protected override get isRed(): boolean {
    return false;
  }
}
