/*
 * Lets the parent draw the icon, the mark and the colours, then replaces the words with a step
 * from one star to the next.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { colours } from '../../ui/kit/look';
import { skillText } from '../../bag/tips/skillText';
import { type MagicSkill, TipEleMagicSkill } from './TipEleMagicSkill';

/** What the next star makes of a skill. */
export class TipEleMagicSkill2 extends TipEleMagicSkill {
  /**
   * The parent's constructor calls this override, so it must not rely on fields that this class
   * would initialise.
   */
  override setData(data: MagicSkill): void {
    super.setData(data);
    const { labName, labValue, labDesc } = this.ui;
    labName.text = labDesc.text = '';
    labValue.inLayout = !!data.skillId2;
    if (!data.skillId2) return;
    const star = (count: number) => StringUtils.format(Lang.BADGE_STAR_NUM, count);
    // The grade is the star to be gained: with grade 4 the name ends in star 3 and labValue shows
    // star 4.
    labName.text = skillText(data.skillId).name + star(data.grade - 1);
    labValue.text = star(data.grade);
    labValue.colour = data.isDark ? colours.ink.good : colours.paper.good;
    labDesc.runs = StringUtils.parseNumColorTextFlow(skillText(data.skillId2).text, labValue.colour);
  }
}
