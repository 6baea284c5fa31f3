import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseView } from '../../framework/view/BaseView';
import { colours, onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 640, height: 130 },
  imgSkill: { is: 'Picture', left: 0, midY: 0, width: 104, height: 104 },
  labName: { is: 'Label', ...onInk.heading, left: 126, top: 14 },
  labState: { is: 'Label', ...onInk.note, right: 6, top: 20 },
  labWords: { is: 'Label', ...onInk.body, left: 126, top: 58, maxWidth: 510, lineGap: 6 },
} satisfies Parts;

/** What a hero can do once a page of runes is full. */
export class RuneSkillCom extends BaseView<typeof skin> {
  static override skin: object = skin;

  show(set: number, page: number, isFull: boolean): void {
    const { imgSkill, labName, labState, labWords } = this.ui;
    const row = Conf.HeroSkillDes[Conf.ImmortalAtlas[set]?.[page]?.Skill ?? 0];
    imgSkill.source = row ? PathUtil.getSkillImgPath(row.SkillIcon) : null;
    imgSkill.greyed = !isFull;
    labName.text = row?.SkillName ?? '';
    labWords.text = row?.SkillLv[0]?.SkillDepict ?? '';
    labState.text = isFull ? '已领悟' : '点亮全部符文后领悟';
    labState.colour = isFull ? colours.ink.good : colours.ink.weak;
  }
}
