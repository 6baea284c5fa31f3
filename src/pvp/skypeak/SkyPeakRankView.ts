import { ChooseRankView } from '../choose/ChooseRankView';
import { SkyPeakCtrl } from './SkyPeakCtrl';
import { SkyPeakModel } from './SkyPeakModel';

/** How far everybody has come in the contest. */
export class SkyPeakRankView extends ChooseRankView {
  protected override getData(): void {
    this.observe(SkyPeakModel.ins().postUpdateRank, this.refresh);
    SkyPeakCtrl.ins().sendGetRankInfo();
  }
}
