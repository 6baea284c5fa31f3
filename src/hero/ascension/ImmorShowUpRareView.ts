/*
 * Shows the rank success popup under another title picture, opened with nothing but a hero's id.
 */
import { HeroRareUpRareSuccessPopView } from '../rare/HeroRareUpRareSuccessPopView';

/** A hero has ascended. */
export class ImmorShowUpRareView extends HeroRareUpRareSuccessPopView {
  override titNameSource = 'img_feishengchenggong_ysz_png';

  override open(heroId: number): void {
    super.open(heroId, {});
  }
}
