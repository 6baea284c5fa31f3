import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { type HeroSkill, skillsOf } from '../../../hero/state/skillRules';
import { HeroGuideSkillsView } from './HeroGuideSkillsView';

/** The skills that a hero of the dream lives by. */
export class DUHeroGuideRecSkillView extends HeroGuideSkillsView {
  protected override readonly type = 1;

  protected override things(hero: HeroItemInfo): readonly HeroSkill[] {
    return skillsOf(hero);
  }
}
