import { DUHeroGuideRecSkillView } from './DUHeroGuideRecSkillView';
import { HeroGuideContentItem } from './HeroGuideContentItem';

const SKILLS = 1;

/** The same for heroes of the dream, whose skills come first. */
export class DUHeroGuideContentItem extends HeroGuideContentItem {
  protected override viewOf(type: number) {
    return type === SKILLS ? DUHeroGuideRecSkillView : super.viewOf(type);
  }
}
