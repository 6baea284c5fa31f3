/*
 * Draws the shares of two counts as a split bar with a percentage at each end. The blue picture
 * fills the whole width and the red group lies over it from the left, so setting the red width
 * alone moves the border between them.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';

const HALF = 0.5;
const label = { is: 'Label', ...onPicture.note, size: 18, bold: true, midY: 0 } as const;

const skin = {
  self: { is: 'Self', height: 48 },
  imgRight: { is: 'Picture', left: 0, right: 0, top: 7, bottom: 7, source: 'kit/fill-blue' },
  grpLeft: {
    is: 'Group', left: 0, top: 7, bottom: 7, percentWidth: 50, parts: { imgLeft: { is: 'Picture', ...full, source: 'kit/fill-red' } },
  },
  labLeft: { ...label, left: 12 },
  labRight: { ...label, right: 12 },
} satisfies Parts;

/** How many stand behind each of two players. */
export class SupportRateCom extends BaseItemRender<{ readonly left: number; readonly right: number }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { grpLeft, labLeft, labRight } = this.ui, { left, right } = this.data, all = left + right;
    // Both shares are rounded down, so they need not add up to 100: counts of 1 and 2 give 33 and
    // 66. With no votes at all each side gets 50, which also avoids dividing by zero.
    const percent = (count: number) => Math.floor(all ? (100 * count) / all : 100 * HALF);
    // The width takes the exact share and not the rounded one, here 33.33 for 1 of 3.
    grpLeft.percentWidth = 100 * (all ? left / all : HALF);
    labLeft.text = StringUtils.format(Lang.APPOINT_FIGHT_TIPS19, percent(left));
    labRight.text = StringUtils.format(Lang.APPOINT_FIGHT_TIPS19, percent(right));
  }
}
