/*
 * Shows the icon and the kind of one skill of a ware and opens its tip on a tap. show() keeps the
 * ware and the type for the tap handler, so a tap before the first show() does nothing.
 */
import type { Parts } from '../../engine';
import { skillText } from '../../bag/tips/skillText';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import type { MagicWareInfo } from '../MagicWareInfo';
import { onPicture } from '../../ui/kit/look';

/**
 * Chooses the skill here and is handed on to the tip as it is.
 */
export const SkillType = { MAIN: 1, HELP: 2 } as const;

const skin = {
  self: { is: 'Self', width: 92, height: 112, touchable: true, childrenTouchable: false },
  imgSkill: { is: 'Picture', midX: 0, top: 0, width: 84, height: 84 },
  label: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 0 },
} satisfies Parts;

/** A skill of a magic ware; a tap tells what it does at each star. */
export class MagicWareSkillButton extends BaseView<typeof skin> {
  static override skin: object = skin;
  private ware: MagicWareInfo | undefined;
  private type: number = SkillType.MAIN;

  show(ware: MagicWareInfo, type: number): void {
    Object.assign(this, { ware, type });
    const isMain = type === SkillType.MAIN, { icon } = skillText(isMain ? ware.skillMain : ware.skillHelp);
    // The same button is used for one ware after another, so a skill without an icon must clear
    // the picture of the last one.
    this.ui.imgSkill.source = icon ? PathUtil.getSkillImgPath(icon) : null;
    this.ui.label.text = isMain ? '法宝技' : '协战技';
  }

  protected override addEvents(): void {
    // Ware and type are read at the tap, so one listener serves whatever was shown last.
    this.addTouchEvent(this, () => this.ware && Vopen('TipMagicSkill', [this.ware, this.type]));
  }
}
