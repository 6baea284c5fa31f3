/*
 * Shows one domain of the list at the left of the sky: its star, its name and an arrow. The number
 * in `data` picks both pictures, and the skin's `selected` state makes the row of the player's
 * present domain stand out.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';

/** Nothing lies beyond it. */
const BEST = 1005;

const skin = {
  self: { is: 'Self', width: 196, height: 84 },
  imgArrow: { is: 'Picture', left: 27, top: -24, width: 18, height: 20, rotation: -90, source: 'kit/arrow-right' },
  imgMark: { is: 'Picture', left: -6, right: -6, top: -4, bottom: -4, source: 'kit/ink', alpha: 0, in: { selected: { alpha: 0.9 } } },
  imgStar: { is: 'Picture', left: 0, midY: 0, width: 72, height: 72, alpha: 0.6, in: { selected: { alpha: 1 } } },
  imgName: { is: 'Picture', left: 70, midY: 0, alpha: 0.7, in: { selected: { alpha: 1 } } },
} satisfies Parts<'selected'>;

/** A part of the star domain, below the better ones. */
export class StarDomainItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { data, ui: { imgArrow, imgStar, imgName } } = this;
    // fz_{1001..1005}_png msz_{1001..1005}_png
    imgStar.source = `fz_${data}_png`;
    imgName.source = `msz_${data}_png`;
    // The list runs from the best domain down, so the top row, 1005, has nothing above it to point
    // to.
    imgArrow.visible = data !== BEST;
  }
}
