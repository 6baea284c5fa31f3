/*
 * Draws the icon and name of one suit member from a new record made from its number, while the
 * caller decides whether it is greyed.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';
import { BadgeInfo } from './BadgeInfo';

/** A badge of a suit, grey where it is missing. */
export interface SuitMember {
  badgeNo: number;
  isMissing: boolean;
  /**
   * Gives the name a light colour, for lists on a dark ground.
   */
  isDark?: boolean;
}

const skin = {
  self: { is: 'Self', width: 110, height: 128, touchable: false, childrenTouchable: false },
  imgIcon: { is: 'Picture', midX: 0, top: 0, width: 92, height: 92 },
  labName: { is: 'Label', ...onPaper.strong, size: 20, midX: 0, bottom: 4 },
} satisfies Parts;

export class BadgeSuitMember extends BaseItemRender<SuitMember, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgIcon, labName } = this.ui, { badgeNo, isMissing, isDark } = this.data, info = new BadgeInfo().init(badgeNo);
    imgIcon.source = info.icon;
    imgIcon.greyed = isMissing;
    labName.text = info.cfg.Name;
    // Nothing here sets the colour back, so a list should set isDark for all of its members or for
    // none, as both suit lists do.
    if (isDark) labName.colour = 0xfff9ec;
  }
}
