/*
 * Shows a ware with the button and the words of its main skill. A change of data refreshes all
 * three parts together, so the icon, the button and the text belong to the same ware.
 */
import type { Parts } from '../../engine';
import { skillText } from '../../bag/tips/skillText';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { MagicWareInfo } from '../MagicWareInfo';
import { onPaper, rowBack } from '../../ui/kit/look';
import { SkillType } from './MagicWareSkillButton';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 136 },
  imgBack: rowBack,
  item: { is: 'MagicItem', left: 16, midY: 0 },
  skill: { is: 'MagicWareSkillButton', left: 134, midY: 2 },
  labSkill: { is: 'Label', ...onPaper.note, left: 240, midY: 0, maxWidth: 370, lineGap: 4 },
} satisfies Parts<'selected'>;

/** A magic ware, and what it does where it leads. */
export class MagicListItem2 extends BaseItemRender<MagicWareInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, skill, labSkill } = this.ui, { data } = this;
    item.data = data;
    // The button is asked for the main skill to match the text below, which is read from
    // skillMain.
    skill.show(data, SkillType.MAIN);
    labSkill.text = skillText(data.skillMain).text;
  }
}
