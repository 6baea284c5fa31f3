/*
 * Shows the result of a circle's suit skill being woken or raised, once per call of open(circle).
 * The level, skill id and star list come from MYZLSuitAttrHelp.getSkillObj, which works them out
 * from the bones worn at that moment, so the model must hold the new bones before this opens. The
 * title and name follow from the level, while the text and tip follow from the star behind that
 * level.
 */
import type { Parts } from '../../engine';
import { MYZLSkillSuitNum } from '../../bag/bagConstants';
import { skillText } from '../../bag/tips/skillText';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { darkVeil, onInk, onPicture } from '../../ui/kit/look';
import { MYZLHelp } from './MYZLHelp';
import { MYZLSuitAttrHelp } from './MYZLSuitAttrHelp';

const SOUND = 131;

export const MYZLSkillUpPopViewSkin = {
  backRect: darkVeil,
  grpAll: {
    is: 'Group', midX: 0, midY: -30, column: { gap: 22, alignX: 'middle' }, childrenTouchable: false, parts: {
      comRewardView: { is: 'ComRewardBg' },
      imgSkill: { is: 'Picture', width: 120, height: 120 },
      labName: { is: 'Label', ...onPicture.heading },
      ink: {
        is: 'Ink', width: 620, height: 150, parts: {
          labAttr: { is: 'Label', ...onInk.strong, midX: 0, top: 28, maxWidth: 570 },
          labTip: { is: 'Label', ...onInk.note, midX: 0, bottom: 26, maxWidth: 570 },
        },
      },
    },
  },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 36 },
} satisfies Parts;

/** The bones of a circle have woken its skill, or brought it on. */
export class MYZLSkillUpPopView extends BaseWin<typeof MYZLSkillUpPopViewSkin> {
  static override skin: object = MYZLSkillUpPopViewSkin;
  static override readonly keepUnderVisible = true;

  override open(circle: number): void {
    super.open();
    const { imgSkill, labName, labAttr, labTip, imgTipsClose } = this.ui;
    const { skillId, lv, stars } = MYZLSuitAttrHelp.getSkillObj(circle);
    const { name, icon } = skillText(skillId);
    this.hideBtnClose();
    imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
    SoundMgr.ins().playSoundById(SOUND);
    this.showRewardTitle();
    // Level 1 means the skill has just been woken, and from level 2 on it counts as raised, so
    // only the middle of the picture name changes.
    this.setImgTitle(`img_js_jiesuan_${lv > 1 ? 'shengjichengon' : 'jihuochenggon'}_ysz_png`);
    imgSkill.source = icon === undefined ? null : PathUtil.getSkillImgPath(icon);
    labName.text = StringUtils.format(Lang.NCIRCLE_SKILL_LV_NUM, name, lv);
    // Levels count from 1 and stars from 0: with stars [3, 5], lv 2 reads star 5. At lv 0 the
    // index is -1, which gives undefined, so suit stays undefined and both texts below end up
    // empty.
    const star = stars[lv - 1];
    const suit = star === undefined ? undefined : skillText(MYZLHelp.getSuitCnf(circle, star)?.[MYZLSkillSuitNum]?.Skill);
    labAttr.runs = StringUtils.parseNumColorTextFlow(suit?.text ?? '', ColorUtil.DARK_COMMON_GREEN);
    labTip.text = suit
      ? StringUtils.format(Lang.NCIRCLE_UPSKILL_TIPS, MYZLHelp.circleNames[circle - 1], MYZLSkillSuitNum, star, suit.name)
      : '';
  }
}
