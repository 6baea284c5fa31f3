import { Conf } from '../../../framework/config/Conf';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import type { HeroSkill } from '../../../hero/state/skillRules';
import { HeroGuideSkillsView } from './HeroGuideSkillsView';

const PLACES = 4;

/** The skills of his canon that serve a hero from the beginning: the first of each place. */
export class HeroGuideRecEmpowerView extends HeroGuideSkillsView {
  protected override readonly type = 4;

  protected override things({ Id: heroId, config }: HeroItemInfo): readonly HeroSkill[] {
    return (Conf.MagicCodeInfo[config?.MagicNo ?? 0]?.MagicPos.slice(0, PLACES) ?? []).flatMap(({ SkillIndex }, redIndex) => {
      const skillConfig = Conf.HeroSkillDes[SkillIndex[0]?.Perks[0] ?? 0];
      return skillConfig ? { heroId, redIndex, skillConfig, type: 1 } : [];
    });
  }
}
