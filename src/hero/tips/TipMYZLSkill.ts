/*
 * Shows the skill of a bone circle with a section for each level, coloured by how the level stands
 * to the current one. open takes the circle, fetches its skill and redraws; setView then writes
 * the heading before the sections, both from the stored skill.
 */
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { StringUtils } from '../../framework/util/StringUtils';
import { colours } from '../../ui/kit/look';
import { MYZLSkillSuitNum } from '../../bag/bagConstants';
import { EleDesc2 } from '../../bag/tips/EleDesc2';
import { skillText } from '../../bag/tips/skillText';
import { typeLine } from '../../bag/tips/tipLines';
import { levelColours, TipSkill } from '../../bag/tips/TipSkill';

const PURPLE = 4;

/** The skill of a circle of bones. */
interface SuitSkill {
  skillId: number;
  lv: number;
  /** For each level the step that its bones need. */
  stars: readonly number[];
}

/** Says what the bones of a circle can do together, level by level. */
export class TipMYZLSkill extends TipSkill {
  private circle = 0;
  private skill: SuitSkill = { skillId: 0, lv: 0, stars: [] };

  override open(circle: number): void {
    this.circle = circle;
    // When the helper returns nothing, the skill held before stays, at first the empty one without
    // levels.
    this.skill = call('MYZLSuitAttrHelp.getSkillObj', circle) ?? this.skill;
    // The old sections have to go first, or reopening would add the new ones below them.
    this.removeGroupChildren();
    this.setView();
  }

  override setView(): void {
    this.setInfo();
    this.addSkillDesc();
  }

  override setInfo(): void {
    const { skillId } = this.skill;
    this.showSkill(skillId, skillText(skillId).name, PURPLE, typeLine(Lang.NCIRCLE_SKILL_TYPE));
  }

  private addSkillDesc() {
    const { lv, stars } = this.skill;
    stars.forEach((star, i) => {
      // Levels count from 1 and the array from 0: at lv 2 with three stars, the sections are past,
      // now and later.
      const level = i + 1;
      const isPast = level < lv;
      const colour = isPast ? levelColours.past : level === lv ? levelColours.now : levelColours.later;
      const skillNo: number | undefined = call('MYZLHelp.getSuitCnf', this.circle, star)?.[MYZLSkillSuitNum]?.Skill;
      if (i) this.addLine();
      this.addScrollGroup(new EleDesc2({
        title: `${StringUtils.format(Lang.LV3, level)}：`,
        text: skillText(skillNo).text,
        colour,
        titleColour: isPast ? colours.ink.word : colour,
        condition: isPast ? '' : StringUtils.format(Lang.NCIRCLE_SKILL_ACT_TIPS, MYZLSkillSuitNum, star),
      }));
    });
  }
}
