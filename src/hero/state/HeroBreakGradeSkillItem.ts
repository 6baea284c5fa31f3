/*
 * Draws one skill in the break window, as it is before the break or will be after it.
 * HeroBreakGradePopView.getSkills builds the BreakSkill rows, and dataChanged paints icon, lock,
 * level and name from a row alone, without asking the hero model.
 */
import type { HeroSkillDes } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, onPicture } from '../../ui/kit/look';
import type { SkillLevel } from './skillRules';

/** A skill before a break or after it. */
export interface BreakSkill {
  /**
   * One entry of skillConfig.SkillLv. The level number comes from here, icon and name from
   * skillConfig.
   */
  skillInfo: SkillLevel;
  skillConfig: HeroSkillDes;
  /** He does not have it yet. */
  lockVisible?: boolean;
}

const skin = {
  self: { is: 'Self', width: 130, height: 122, childrenTouchable: false },
  imgBack: { is: 'Picture', midX: 0, top: 0, width: 92, height: 92, source: 'kit/slot' },
  imgSkill: { is: 'Picture', midX: 0, top: 5, width: 82, height: 82 },
  imgLock: { is: 'Picture', midX: 0, top: 26, width: 34, height: 40, source: 'kit/lock' },
  labLv: { is: 'Label', ...onPicture.strong, size: 20, edge: 3, midX: 30, top: 62 },
  labName: { is: 'Label', ...onPaper.note, midX: 0, bottom: 0 },
} satisfies Parts;

export class HeroBreakGradeSkillItem extends BaseItemRender<BreakSkill, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgSkill, imgLock, labLv, labName } = this.ui;
    const { skillInfo, skillConfig, lockVisible = false } = this.data;
    imgSkill.source = PathUtil.getSkillImgPath(skillConfig.SkillIcon);
    // One flag drives both, so a locked skill is grey under its lock. Rows without lockVisible
    // count as unlocked.
    imgSkill.greyed = imgLock.visible = lockVisible;
    labLv.text = lockVisible ? '' : CommonUtils.getLevelStr(skillInfo.SkillLv);
    labName.text = skillConfig.SkillName;
  }
}
