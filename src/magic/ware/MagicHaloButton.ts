/*
 * Shows the halo icon with three stars, lit from the left. The data may be a plain count or a list
 * of ids, and both end up as one count.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

const star = (left: number, top: number) => ({ is: 'Picture', left, top, width: 30, height: 30, source: 'kit/star-off' }) as const;

const skin = {
  self: { is: 'Self', width: 84, height: 84, touchable: true, childrenTouchable: false },
  imgIcon: { is: 'Picture', left: 0, top: 0, width: 84, height: 84, source: 'icon/funcicons/magic.png' },
  star1: star(-4, 56), star2: star(27, 64), star3: star(58, 56),
} satisfies Parts;

/** The halo of the box: so many wares, or these, wake it. */
export class MagicHaloButton extends BaseItemRender<number | readonly number[], typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // Empty places do not count: [12, 0, 7] gives 2 and lights the first two stars, not the first
    // and the third.
    const { data, ui: { star1, star2, star3 } } = this, count = typeof data === 'number' ? data : data.filter(Boolean).length;
    [star1, star2, star3].forEach((one, i) => (one.source = i < count ? 'kit/star-on' : 'kit/star-off'));
  }
}
