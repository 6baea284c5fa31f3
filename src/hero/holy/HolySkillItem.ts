/*
 * Shows one skill icon, filling a square of 92.
 */
import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 92, height: 92 },
  imgIcon: { is: 'Picture', ...full },
} satisfies Parts;

/** The icon of a skill of holy weapons. */
export class HolySkillItem extends BaseItemRender<{ icon: number | string }, typeof skin> {
  static override skin: object = skin;

  /**
   * Runs for new data; the icon's number or name becomes a picture path through `PathUtil`, so
   * callers pass no path themselves.
   */
  protected override dataChanged(): void {
    this.ui.imgIcon.source = PathUtil.getHolySkill(this.data.icon);
  }
}
