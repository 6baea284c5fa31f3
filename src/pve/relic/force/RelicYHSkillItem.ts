/*
 * Draws one skill cell and opens its tip on a tap. The row data holds just an id; skillNo turns it
 * into the number used for both the icon and the tip, and null data stands for an empty place.
 */
import type { Fits, Parts, Ui } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';

/** A skill of the relic force; nothing for an empty place. */
export interface BlessSkill {
  /**
   * A key of Conf.MagicBlessSkills, not the skill number that HeroSkillDes is read with.
   */
  id: number;
}

export const RelicYHSkillItemSkin = {
  self: { is: 'Self', width: 72, height: 72, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', width: 72, height: 72, source: 'kit/slot' },
  imgSkill: { is: 'Picture', x: 4, y: 4, width: 64, height: 64 },
  addImg: { is: 'Picture', midX: 0, midY: 0, width: 30, height: 30, source: 'kit/plus', visible: false },
} satisfies Parts;

/** A skill that the relic force teaches. A tap tells what it does. */
export class RelicYHSkillItem<S extends Fits<S> = any> extends BaseItemRender<BlessSkill | null, S> {
  static override skin: object = RelicYHSkillItemSkin;

  /**
   * A subclass may bring its own skin, so the shared parts are reached through this cast. Its skin
   * must contain them under the same names.
   */
  protected get common(): Ui<typeof RelicYHSkillItemSkin> {
    return this.ui as unknown as Ui<typeof RelicYHSkillItemSkin>;
  }

  private get skillNo(): number {
    return Conf.MagicBlessSkills[this.data?.id ?? 0]?.SkillNo ?? 0;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, () => this.tapped());
  }

  protected override dataChanged(): void {
    const { SkillIcon } = Conf.HeroSkillDes[this.skillNo] ?? {};
    // Null clears the picture, so a cell that becomes empty does not keep the icon of its former
    // skill.
    this.common.imgSkill.source = SkillIcon ? PathUtil.getSkillImgPath(SkillIcon) : null;
  }

  protected tapped(): void {
    if (this.data) Vopen('CmnSkillTip', { type: 1, lv: 1, skillNo: this.skillNo });
  }
}
