import type { Parts } from '../../../engine';
import { skillText } from '../../../bag/tips/skillText';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: rowBack,
  imgSkill: { is: 'Picture', left: 16, midY: 0, width: 84, height: 84 },
  labName: { is: 'Label', ...onPaper.strong, left: 116, top: 14 },
  labWords: { is: 'Label', ...onPaper.note, size: 20, left: 116, top: 46, width: 460, lineGap: 4 },
} satisfies Parts<'selected'>;

/** A skill that points give to all spirits. */
export class SoulSkillRow extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { name, icon, text } = skillText(this.data), { imgSkill, labName, labWords } = this.ui;
    imgSkill.source = icon ? PathUtil.getSkillImgPath(icon) : null;
    labName.text = name;
    labWords.text = text;
  }
}
