import { BaseWin } from '../../framework/view/BaseWin';
import { HeroSampleSkin } from './HeroSampleSkin';

/** A window that fills the screen, as an example. */
export class HeroSample extends BaseWin<typeof HeroSampleSkin> {
  static override skin = HeroSampleSkin;

  override initUI() {
    super.initUI();
    this.ui.btnUp.red = true;
  }
}
