/*
 * Lists the skills that a subclass names and opens a tip for the one that is tapped.
 */
import { Vopen } from '../../../framework/view/ViewMgr';
import type { HeroSkill } from '../../../hero/state/skillRules';
import { HeroGuideRecView, recSkin } from './HeroGuideRecView';

/** Skills that are recommended; a tap says what one does. */
export abstract class HeroGuideSkillsView extends HeroGuideRecView<HeroSkill> {
  static override skin: object = recSkin('DUHeroSKillItem');

  protected override addEvents(): void {
    this.addTouchList<HeroSkill>(this.ui.list, ({ item: { skillConfig } }) => {
      // The hero is read at the tap, so it is the one that the `data` setter stored last.
      const { Grade: lv, Rare: rare } = this.hero;
      // The number comes from the first level of the skill, or is 0 when it has none.
      Vopen('CmnSkillTip', { type: 1, lv, rare, skillNo: skillConfig.SkillLv[0]?.SkillNo ?? 0 });
    });
  }
}
