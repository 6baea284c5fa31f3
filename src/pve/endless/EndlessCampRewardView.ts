import { Lang } from '../../framework/config/Lang';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { EndLessCampCtrl } from './EndLessCampCtrl';
import { EndlessRewardView, type Settlement } from './EndlessRewardView';

/** The end of a run for a camp. Who has won a layer can go on with the next one. */
export class EndlessCampRewardView extends EndlessRewardView {
  override initUI(): void {
    super.initUI();
    const { btnAgain } = this.ui;
    btnAgain.label = Lang.CAMPENDLESS_NEXT_LAYER;
    this.addTouchEvent(btnAgain, () => {
      this.effect4List.endPlayEffect();
      this.closeSelf();
      EndLessCampCtrl.ins().reqFightNext();
    });
  }

  override open(settlement: Settlement = {}): void {
    super.open(settlement);
    DisplayUtils.setVisibleAndLayout(this.ui.btnAgain, !!settlement.otherInfo?.showBtn);
  }
}
