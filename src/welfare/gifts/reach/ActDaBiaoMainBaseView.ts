import type { Fits, Label } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Toast } from '../../../ui/toast/Toast';
import { ActDaBiaoModel } from './ActDaBiaoModel';
import { DabiaoActConfigHelper } from './DabiaoActConfigHelper';
import type { ReachGoals } from './ReachGoals';

/** The event with three goals. Its skin has `goals` and `labTime`; what it is about its windows draw. */
export class ActDaBiaoMainBaseView<S extends Fits<S> = any> extends BaseWin<S> {
  /** Whom it is about, among the heroes of the tables. */
  protected subHeroIndex = 0;

  override open(): void {
    super.open();
    this.udpateHeroView();
    this.refreshOn(this.showGoals, ActDaBiaoModel.ins().postUpdateInfo);
  }

  udpateHeroView(): void {}

  protected get hero() {
    return Conf.HeroData[DabiaoActConfigHelper.baseCnf.HeroNos2[this.subHeroIndex]!]!;
  }

  private showGoals() {
    const model = ActDaBiaoModel.ins();
    if (model.getEndTimeCdMs() > 0) {
      this.part<ReachGoals>('goals')!.show(this.hero.Name);
      showTimeLeft(this.part<Label>('labTime')!, model.actInfo!.endTime, { done: () => this.showGoals() });
      return;
    }
    Toast.popTip(Lang.ACT_DABIAO_TIME_OVER);
    model.updateIcon();
    this.expire();
  }
}
