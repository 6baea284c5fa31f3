/*
 * Draws a progress bar whose fill begins at a base width and grows in proportion to a value.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { full } from '../../ui/kit/look';

const LimitBarSkin = {
  self: { is: 'Self', width: 200, height: 18 },
  imgTrack: { is: 'Picture', ...full, source: 'kit/track' },
  thumb: { is: 'Picture', left: 0, top: 0, bottom: 0, source: 'kit/fill-gold' },
} satisfies Parts;

/** A bar that grows from a least width. */
export class LimInteProgressItem extends BaseView<typeof LimitBarSkin> {
  static override skin: object = LimitBarSkin;

  /**
   * Values above the maximum are capped: with a base of 20, a full width of 180 and a maximum of
   * 100, 50 gives 110 and 150 gives 200. The maximum must not be 0, because it divides.
   */
  setProgress(value: number, fullWidth: number, maximum: number, baseWidth: number): void {
    this.ui.thumb.width = baseWidth + (Math.min(value, maximum) / maximum) * fullWidth;
  }
}
