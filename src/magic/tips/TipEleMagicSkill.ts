import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { colours, onPaper } from '../../ui/kit/look';
import { magicSkillMark, skillText } from '../../bag/tips/skillText';

/** A skill of a magic ware. */
export interface MagicSkill {
  skillId: number;
  /** 1 its own skill, 2 the one with which it assists. */
  type: number;
  grade: number;
  /** As strong as it can become? */
  isMax?: boolean;
  /** In place of the skill's own words. */
  exDesc?: string;
  /** Does it stand on ink? */
  isDark?: boolean;
  /** What the next star makes of it. */
  skillId2?: number;
}

const DARK_NUMBER = colours.ink.good;
const LIGHT_NUMBER = 0xb25f11;

export const magicSkillSkin = {
  self: { is: 'Self', width: 560, column: { gap: 10 } },
  grpHead: {
    is: 'Group', row: { gap: 14, alignY: 'middle' }, parts: {
      grpIcon: {
        is: 'Group', width: 76, height: 76, parts: {
          imgSkill: { is: 'Picture', width: 76, height: 76 },
          imgType: { is: 'Picture', right: -6, bottom: -4, width: 40, height: 40 },
        },
      },
      grpWords: {
        is: 'Group', column: { gap: 4 }, parts: {
          labName: { is: 'Label', ...onPaper.strong }, labValue: { is: 'Label', ...onPaper.note, inLayout: false },
        },
      },
    },
  },
  labDesc: { is: 'Label', ...onPaper.body, size: 22, width: 560, lineGap: 6 },
} satisfies Parts;

/** What a skill of a magic ware does. */
export class TipEleMagicSkill extends Widget<typeof magicSkillSkin> {
  static override skin: object = magicSkillSkin;

  constructor(data: MagicSkill) {
    super();
    this.setData(data);
  }

  setData(data: MagicSkill): void {
    const { imgSkill, imgType, labName, labDesc } = this.ui;
    const { skillId, type, grade, isMax, exDesc, isDark } = data;
    const { icon, text } = skillText(skillId);
    imgSkill.source = icon ? PathUtil.getSkillImgPath(icon) : null;
    imgType.source = magicSkillMark(type);
    labName.text = isMax ? Lang.MAGIC_CHIP_SKILL_NAME : StringUtils.format(Lang.MAGIC_TIPS_SKILL_NAME, grade);
    labName.colour = isDark ? colours.ink.strong : colours.paper.strong;
    labDesc.colour = isDark ? colours.ink.word : colours.paper.good;
    labDesc.runs = StringUtils.parseNumColorTextFlow(exDesc || text, isDark ? DARK_NUMBER : LIGHT_NUMBER);
  }
}
