/*
 * Draws one step of an exclusive item's skill as a row with a fixed heading and the step's
 * description. Each change of data recolours the heading and replaces the text.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { full, onPaper } from '../../../ui/kit/look';
import type { ExclusiveSkill } from './ExclusiveEquipHelper';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 104 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-own' },
  labWhen: { is: 'Label', ...onPaper.strong, left: 24, top: 14, text: '专属技能' },
  labDesc: { is: 'Label', ...onPaper.note, left: 24, top: 50, maxWidth: 550, lineGap: 4 },
} satisfies Parts;

/** What an exclusive item makes of the skills of its hero. */
export class ExclusivePopSkillRenderer extends BaseItemRender<ExclusiveSkill, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labWhen, labDesc } = this.ui;
    const { des, rare } = this.data;
    // The colour follows the rare of the entry, which getSkills sets to the same value for all
    // steps, so reached and unreached steps look alike here.
    ColorUtil.setColorByQuality(labWhen, rare);
    labDesc.text = des;
  }
}
