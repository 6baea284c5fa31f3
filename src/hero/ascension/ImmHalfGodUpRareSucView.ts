/*
 * Shows the rank success popup under another title picture, and tells the listeners of
 * ImmortalModel when it is closed.
 */
import { HeroRareUpRareSuccessPopView } from '../rare/HeroRareUpRareSuccessPopView';
import { ImmortalModel } from './ImmortalModel';

/** A hero has become half immortal. */
export class ImmHalfGodUpRareSucView extends HeroRareUpRareSuccessPopView {
  override titNameSource = 'img_yuanshenjihuo_ysz_png';

  override close(): void {
    super.close();
    ImmortalModel.ins().dispatch('ACT_HALF_GOD_CLOSE_POP');
  }
}
