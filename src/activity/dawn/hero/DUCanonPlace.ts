/*
 * Draws one place of a canon as a frame with the icon of its skill. It serves both as a row in the
 * list of places and as the single icon beside the text of a skill, and draws again whenever its
 * data are set.
 */
import type { Parts } from '../../../engine';
import { skillText } from '../../../bag/tips/skillText';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full } from '../../../ui/kit/look';

/** A place of a hero's canon, counted from 1, and the skill that stands there. */
export interface CanonPlace {
  readonly place: number;
  /**
   * Undefined when no skill stands at the place, which then shows the bare frame.
   */
  readonly skillNo: number | undefined;
}

const skin = {
  self: { is: 'Self', width: 84, height: 84, childrenTouchable: false },
  imgFrame: { is: 'Picture', ...full, source: 'img_yingxiong_daojukuang2_png' },
  imgSkill: { is: 'Picture', midX: 0, midY: 0, width: 66, height: 66 },
} satisfies Parts;

export class DUCanonPlace extends BaseItemRender<CanonPlace, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { icon } = skillText(this.data.skillNo);
    // Null clears the picture, so a place that is reused doesn't keep the icon of an earlier
    // skill.
    this.ui.imgSkill.source = icon === undefined ? null : PathUtil.getSkillImgPath(icon);
  }
}
