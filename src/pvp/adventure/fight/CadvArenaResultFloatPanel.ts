import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { CadvArenaResultFloatPanel2 } from './CadvArenaResultFloatPanel2';

/** The same over the arena's own window, which the player need not be led back to. */
export class CadvArenaResultFloatPanel extends CadvArenaResultFloatPanel2 {
  protected override openFunLocal(): void {
    super.openFunLocal();
    if (this.isWin) DisplayUtils.setVisibleAndLayout(this.ui.strengBtn, false);
  }

  protected override lookBtnFun(): void {
    this.closeSelf();
  }
}
