/*
 * Draws one entry of what godSkills returns as a wide row: icon, name, description, and either a
 * word that the skill is learnt or the rank that brings it. Texts and icon come from the skill
 * table, while `isOn` and `from` come with the entry.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { colours, onPaper, rowBack } from '../../ui/kit/look';
import type { godSkills } from './godSkills';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 132, childrenTouchable: false },
  imgBack: rowBack,
  imgSkill: { is: 'Picture', left: 18, midY: 0, width: 92, height: 92 },
  labName: { is: 'Label', ...onPaper.heading, left: 130, top: 16 },
  labState: { is: 'Label', ...onPaper.note, right: 20, top: 22 },
  labWords: { is: 'Label', ...onPaper.note, left: 130, top: 60, maxWidth: 430, lineGap: 4 },
} satisfies Parts;

/** What a skill of a god does, and when he has it. */
export class GodSkillRow extends BaseItemRender<ReturnType<typeof godSkills>[number], typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgSkill, labName, labState, labWords } = this.ui, { skillNo, isOn, from } = this.data, row = Conf.HeroSkillDes[skillNo];
    // Everything below reads the table row, so an unknown skill number leaves the labels and the
    // icon as they are.
    if (!row) return;
    imgSkill.source = PathUtil.getSkillImgPath(row.SkillIcon);
    imgSkill.greyed = !isOn;
    labName.text = row.SkillName;
    // Describes the skill at the first level of its list, and shows no words when that list is
    // empty.
    labWords.text = row.SkillLv[0]?.SkillDepict ?? '';
    labState.text = isOn ? '已领悟' : StringUtils.format(Lang.SKILL_UNLOCK_AT, HeroConfigsHelper.getRareName(from));
    labState.colour = isOn ? colours.paper.good : colours.paper.weak;
  }
}
