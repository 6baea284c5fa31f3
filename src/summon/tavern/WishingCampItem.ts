/*
 * Draws one camp of a list from its number alone; the glow and the larger, fully opaque picture
 * come from the skin's selected state and need no code.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 112, height: 112, touchable: true, childrenTouchable: false },
  imgGlow: { is: 'Picture', ...full, source: 'kit/glow', visible: false, in: { selected: { visible: true } } },
  imgCamp: { is: 'Picture', midX: 0, midY: 0, width: 78, height: 78, alpha: 0.75, in: { selected: { alpha: 1, scale: 1.16 } } },
} satisfies Parts<'selected'>;

/** One of the camps that the wishing pond knows. */
export class WishingCampItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  /**
   * The number becomes part of the picture's name: 2 gives com_camp_2_png.
   */
  protected override dataChanged(): void {
    this.ui.imgCamp.source = `com_camp_${this.data}_png`;
  }
}
