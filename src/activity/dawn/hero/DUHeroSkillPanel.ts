import { HeroPage } from '../../../hero/frame/heroPages';
import { DUWornPane } from './DUWornPane';

/** The holy pieces of the hero of the dream, whose sets have skills of their own. */
export class DUHeroSkillPanel extends DUWornPane {
  protected override readonly page = HeroPage.godEquip;
}
