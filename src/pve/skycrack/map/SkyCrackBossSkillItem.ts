/*
 * Draws one skill of a boss as a row with icon, name and description. The rows are made by the
 * list in SkyCrackBossSkillPopView, which looks the skills up by number first, so this class needs
 * no table of its own.
 */
import type { Parts } from '../../../engine';
import type { BossSkill } from '../../../battle/sim/rows/bossSkills';
import { PathUtil } from '../../../framework/util/PathUtil';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 132 },
  imgBack: rowBack,
  imgIcon: { is: 'Picture', left: 20, midY: 0, width: 88, height: 88 },
  labName: { is: 'Label', ...onPaper.strong, left: 126, top: 16 },
  labDesc: { is: 'Label', ...onPaper.body, size: 22, left: 126, right: 18, top: 54, lineGap: 4 },
} satisfies Parts;

export class SkyCrackBossSkillItem extends BaseItemRender<BossSkill, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgIcon, labName, labDesc } = this.ui, { icon, name, desc } = this.data;
    imgIcon.source = PathUtil.getSkillImgPath(icon);
    labName.text = name;
    // The description goes through TextFlow into runs, as it may hold markup that plain text would
    // show literally.
    labDesc.runs = TextFlow(desc);
  }
}
