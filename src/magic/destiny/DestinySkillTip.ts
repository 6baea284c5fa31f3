/*
 * Explains one skill on a card that grows with its text. The caller passes the entry made by
 * DestinyHelper; name, type and icon come from the skill's configuration, while the description
 * depends on the soul disk grades of the hero held in DestinyModel.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper, onPicture } from '../../ui/kit/look';
import { DestinyHelper, type DestinySkillEntry } from './DestinyHelper';

const WIDTH = 560;
const HEAD = 168;
const FOOT = 34;

const skin = {
  backRect: { is: 'Veil' },
  card: {
    is: 'Paper', midX: 0, midY: 0, width: WIDTH, parts: {
      imgQuality: { is: 'Picture', left: 6, right: 6, top: 6, height: 132, source: 'img_tips_pinzhidi_cheng_png' },
      imgSlot: { is: 'Picture', x: 26, y: 24, width: 96, height: 96, source: 'kit/slot' },
      imgSkill: { is: 'Picture', x: 31, y: 29, width: 86, height: 86 },
      labName: { is: 'Label', ...onPicture.heading, x: 142, y: 32, colour: 0xf69126 },
      labType: { is: 'Label', ...onPicture.note, x: 142, y: 78 },
      labDesc: { is: 'Label', ...onPaper.body, x: 30, y: HEAD - 8, width: WIDTH - 60, lineGap: 8 },
      btnClose: { is: 'CloseButton', right: -14, top: -14 },
    },
  },
} satisfies Parts;

/** Says what a skill of destiny does for the hero who has it. */
export class DestinySkillTip extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open({ skillNo, condition, isAct }: DestinySkillEntry): void {
    super.open();
    const { card, imgSkill, labName, labType, labDesc } = this.ui;
    const row = Conf.HeroSkillDes[skillNo];
    // Without a configuration row there is nothing to show, so the window closes again.
    if (!row) return this.closeSelf();
    imgSkill.source = PathUtil.getSkillImgPath(row.SkillIcon);
    labName.text = row.SkillName;
    // The condition appears only while the skill is locked, and the filter drops empty parts so
    // that no stray separator remains.
    labType.text = [row.SkillType, isAct ? '' : condition].filter(Boolean).join('　');
    labDesc.text = DestinyHelper.getSkillDesc(skillNo);
    // This must follow the setting of the text, since the label's height depends on it. A text 100
    // high gives 168 + 100 + 34 = 302.
    card.height = HEAD + labDesc.height + FOOT;
  }
}
